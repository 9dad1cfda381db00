/** The address if it is one of a web page; nothing for `javascript:`, `data:` and whatever else is none. */
export function webAddress(address: unknown): string | undefined {
  const trimmed = String(address ?? '').trim();
  return /^https?:\/\/[^/]/i.test(trimmed) ? trimmed : undefined;
}

/**
 * An address as a browser reads it: "http://a.cn\\b/%2e%2e/c" is "http://a.cn/c", and "http://127.1/" is
 * "http://127.0.0.1/". Only so can two of them be compared. What no browser can read is nothing.
 */
export function addressAsRead(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

/** Scheme, host and port of a web page. Documents of the app's own have none. */
export const originOf = (address: string): string => (webAddress(address) && addressAsRead(address)?.origin) || '';

/** Whether an address belongs to another app (`tel:`, `mailto:`). Scripts and files belong to none. */
export const isForOtherApp = (address: string): boolean =>
  /^[a-z]/i.test(address) && !/^(https?|about|javascript|data|blob|file|content):/i.test(address);
