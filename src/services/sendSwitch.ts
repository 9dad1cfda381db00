import { forgetUnanswered, send, type RequestParams } from './request';

/**
 * Sends what the same write once more would take back, such as a pin, or what takes a row out of its list. Without an
 * answer it may have been done: then only reading anew tells, and the next press must not be the same again.
 */
export async function sendSwitch(url: string, params: RequestParams): Promise<'done' | 'refused' | 'unknown'> {
  let isRefused = false;
  const agreed = await send(url, params, () => void (isRefused = true));
  if (agreed) return 'done';
  // A late yes to this one must not be taken for an answer to the press that takes it back.
  forgetUnanswered(url);
  return isRefused ? 'refused' : 'unknown';
}
