import type { ApiReply } from './request';

/** How many nulls were left out of a reply's lists. */
const leftOut = new WeakMap<object, number>();

/** How many empty rows were left out of a page. They count where its length tells whether it was the last. */
export const rowsLeftOut = (reply: object): number => leftOut.get(reply) ?? 0;

/** The envelope that an answer holds, without nulls. Anything else is no answer, and fails like a broken connection. */
export function readReply(text: string): ApiReply {
  let count = 0;

  /** Defaults don't know null, so a null field is an absent one, and a null row is none. */
  const withoutNulls = (value: unknown): unknown => {
    if (typeof value !== 'object' || value === null) return value ?? undefined;
    if (!Array.isArray(value)) {
      const fields = Object.entries(value).filter(([, entry]) => entry !== null);
      return Object.fromEntries(fields.map(([field, entry]) => [field, withoutNulls(entry)]));
    }
    const known = value.filter(entry => entry !== null);
    // In a list of numbers or texts each place has a meaning, so an empty one stays where it is.
    if (known.length > 0 && typeof known[0] !== 'object') return value.map(withoutNulls);
    count += value.length - known.length;
    return known.map(withoutNulls);
  };

  const reply = withoutNulls(JSON.parse(text));
  if (typeof reply !== 'object' || reply === null || Array.isArray(reply)) throw new Error('no reply');
  leftOut.set(reply, count);
  return reply as ApiReply;
}
