type Idle = (run: () => void, options?: { timeout: number }) => unknown;

/** Settles when there is nothing to draw and no press to answer; not every browser knows. */
export const whenIdle = (): Promise<void> =>
  new Promise(resolve => {
    const { requestIdleCallback } = globalThis as { requestIdleCallback?: Idle };
    if (requestIdleCallback) requestIdleCallback(resolve);
    else setTimeout(resolve, 100);
  });
