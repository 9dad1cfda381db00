/** A success is told first; so much later the screen gives way to the next one. */
export const toastTime = () => new Promise<void>(resolve => setTimeout(resolve, 500));
