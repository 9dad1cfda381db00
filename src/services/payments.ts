import { getItem, removeItems, setItem } from '@/platform/storage';
import { shortNameOf } from '@/base/text';

/** `unknown` from the moment WeChat takes over until it says what came of the payment. */
export type Payment = 'paid' | 'unknown';

/**
 * What was paid, or may have been, is kept on the phone until the academy confirms it: the academy hears of a
 * payment late, and its answers get lost. A payment is known by the name of what it is for, "answer 9002", and
 * belongs to who is signed in.
 */
async function keysOf(names: string[]): Promise<string[]> {
  const person = (await getItem('userOpenid')) || (await getItem('userToken')) || '';
  // The open id itself lies in the keystore alone.
  return names.map(name => `payment ${shortNameOf(person)} ${name}`);
}

// A phone without room for a note can still pay.
const write = (key: string, payment: Payment) => setItem(key, payment).catch(() => {});
const read = (key: string) => getItem(key).catch(() => null) as Promise<Payment | null>;

export async function paymentFor(name: string): Promise<Payment | undefined> {
  const [key] = await keysOf([name]);
  return (await read(key)) ?? undefined;
}

const purposeOf = (order: string) => `for ${order}`;

/**
 * What an order buys, once it has been said. One that was broken off may be paid later, from a list that doesn't
 * tell whom a question was meant for.
 */
export async function boughtBy(order: string, buys?: string): Promise<string | undefined> {
  const [key] = await keysOf([purposeOf(order)]);
  if (!buys) return (await getItem(key).catch(() => null)) ?? undefined;
  await setItem(key, buys).catch(() => {});
  return buys;
}

/** The academy knows of them now, what was paid has been used up, or whoever paid was asked and goes on. */
export async function forgetPayments(...names: string[]): Promise<void> {
  await removeItems(await keysOf(names.flatMap(name => [name, purposeOf(name)]))).catch(() => {});
}

/** The academy has an order as paid. Where WeChat never said so, what it buys counts as paid from now on. */
export async function settlePayment(order: string): Promise<void> {
  const bought = (await paymentFor(order)) === 'unknown' && (await boughtBy(order));
  if (bought) await write((await keysOf([bought]))[0], 'paid');
  await forgetPayments(order);
}

/** A payment is about to be made. Yields what has to hear whether it was; as long as nobody knows, it may have been. */
export async function beginPayment(...names: string[]): Promise<(paid: boolean | undefined) => Promise<void>> {
  const keys = await keysOf(names);
  const earlier = await Promise.all(keys.map(read));
  await Promise.all(keys.map(key => write(key, 'unknown')));
  return async paid => {
    if (paid === undefined) return;
    // Settled before WeChat said so: it may have been used up since.
    if (paid && !(await read(keys[0]))) return;
    for (const [i, key] of keys.entries()) {
      if (paid) await write(key, 'paid');
      // One that was broken off says nothing of another payment for the same thing.
      else if (earlier[i]) await write(key, earlier[i]);
      else if ((await read(key)) === 'unknown') await removeItems([key]).catch(() => {});
    }
  };
}
