import { isOne, isRecord, same, wholeNumber } from '@/base/text';

import type { Id } from './routeTypes';

/** New fields for a record, or what makes them of the old ones. */
export type Change<Value> = Partial<Value> | ((value: Value) => Partial<Value>);

export const changed = <Value>(value: Value, fields: Change<Value>): Value => ({
  ...value,
  ...(typeof fields === 'function' ? fields(value) : fields),
});

/**
 * A record as the academy sent it, with what was changed on screen while it was on its way. The answer
 * may be older than the change. `before` is the record when the request left, `now` when the answer came.
 */
export function withChanges<Value>(before: Value | undefined, now: Value | undefined, arrived: Value): Value {
  if (before === now || !isRecord(before) || !isRecord(now) || !isRecord(arrived)) return arrived;
  const fields = Object.entries(now)
    .filter(([field, value]) => value !== before[field])
    // Of a record within the record, too, only what was changed.
    .map(([field, value]) => [
      field,
      isRecord(value) && isRecord(before[field]) ? withChanges(before[field], value, arrived[field]) : value,
    ]);
  return { ...arrived, ...Object.fromEntries(fields) };
}

type IdOf<Row> = (row: Row) => unknown;

const byId = <Row>(rows: Row[], idOf: IdOf<Row>) =>
  new Map(rows.filter(row => idOf(row) != null).map(row => [String(idOf(row)), row]));

/** The same for the rows of a list: what was changed, removed or added meanwhile stays so. */
export function withEdits<Row>(before: Row[], now: Row[], arrived: Row[], idOf: IdOf<Row>): Row[] {
  if (before === now) return arrived;
  const [old, current, fresh] = [before, now, arrived].map(rows => byId(rows, idOf));
  const merged = arrived
    .filter(row => !old.has(String(idOf(row))) || current.has(String(idOf(row))))
    .map(row => withChanges(old.get(String(idOf(row))), current.get(String(idOf(row))), row));
  now.forEach((row, place) => {
    const id = String(idOf(row));
    if (!current.has(id) || old.has(id) || fresh.has(id)) return;
    const above = place === 0 ? -1 : merged.findIndex(each => same(idOf(each), idOf(now[place - 1])));
    // One that was written far down comes with its own page.
    if (place === 0 || above >= 0) merged.splice(above + 1, 0, row);
  });
  return merged;
}

/** The rows that are not on screen yet. What has no id can't be told apart, and counts as new. */
export function newRows<Row>(shown: Row[], arrived: Row[], idOf: IdOf<Row>): Row[] {
  const known = byId(shown, idOf);
  return arrived.filter(row => !known.has(String(idOf(row))));
}

/** The rows on screen that go on below a first page which was read anew. What stood between its rows has left the list. */
export function rowsBelow<Row>(shown: Row[], page: Row[], idOf: IdOf<Row>): Row[] {
  const [old, fresh] = [byId(shown, idOf), byId(page, idOf)];
  const last = page.filter(row => old.has(String(idOf(row)))).at(-1);
  const place = last ? shown.findIndex(row => same(idOf(row), idOf(last))) : shown.length;
  return shown.slice(place + 1).filter(row => !fresh.has(String(idOf(row))));
}

type Liked = { is_like?: Id; likenums?: Id };

/** A record that a person likes now, or no longer. An answer that was read meanwhile may have counted it already. */
export const withLike = <Row extends Liked>(row: Row, liked: boolean): Row =>
  isOne(row.is_like) === liked
    ? row
    : { ...row, is_like: liked ? 1 : 0, likenums: Math.max(wholeNumber(row.likenums) + (liked ? 1 : -1), 0) };
