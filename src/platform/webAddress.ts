/** The address if it is one of a web page; nothing for `javascript:`, `data:` and whatever else is none. */
export function webAddress(address: unknown): string | undefined {
  const trimmed = String(address ?? '').trim();
  return /^https?:\/\/[^/]/i.test(trimmed) ? trimmed : undefined;
}

/** Scheme, host and port of a web page. Documents of the app's own have none. */
export const originOf = (address: string): string => /^https?:\/\/[^/?#]+/i.exec(address)?.[0].toLowerCase() ?? '';

/** Whether an address belongs to another app (`tel:`, `mailto:`). Scripts and files belong to none. */
export const isForOtherApp = (address: string): boolean =>
  /^[a-z]/i.test(address) && !/^(https?|about|javascript|data|blob|file|content):/i.test(address);
