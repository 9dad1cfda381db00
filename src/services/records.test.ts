/*
 * Checks how rows and fields that changed on screen are merged with an answer that was under way
 * meanwhile, and how new rows and likes are told from known ones.
 */
import { newRows, withChanges, withEdits, withLike } from './records';

type Row = { id?: number; text?: string; likenums?: number };

const idOf = ({ id }: Row) => id;

const [a, b, c] = [1, 2, 3].map(id => ({ id, text: 'alt' }));

// Every case starts from `[a, b]`. A new row follows the row it stood below: `c` under `a` turns
// the answer `[b, a]` into `[b, a, c]`. Where the answer lacks the row above, as `[a]` lacks `b`,
// `c` is left out.
test.each<[what: string, now: Row[], arrived: Row[], shown: Row[]]>([
  ['nothing', [a, b], [{ id: 2 }], [{ id: 2 }]],
  ['a field', [a, { ...b, text: '赞' }], [a, { ...b, likenums: 5 }], [a, { id: 2, text: '赞', likenums: 5 }]],
  ['a row that went', [b], [a, b, c], [b, c]],
  ['a new row on top', [c, a, b], [a, b], [c, a, b]],
  ['a new row that the answer has, too', [c, a, b], [{ ...c, likenums: 1 }, a, b], [{ ...c, likenums: 1 }, a, b]],
  ['a row below another', [a, c, b], [b, a], [b, a, c]],
  ['a row below one that is not there yet', [a, b, c], [a], [a]],
])('a list that was read meanwhile keeps %s', (_, now, arrived, shown) => {
  expect(withEdits([a, b], now, arrived, idOf)).toEqual(shown);
});

test('only what was changed wins over the answer', () => {
  const before = { name: '旧', isLiked: 0, count: 1 };
  expect(withChanges(before, { ...before, isLiked: 1 }, { name: '新', isLiked: 0, count: 2 })).toEqual({
    name: '新',
    isLiked: 1,
    count: 2,
  });
});

test('a row that is on screen is not new; one without an id always is', () => {
  // The empty row is on screen and in the answer, yet counts as new, because `byId` skips rows
  // without an id.
  expect(newRows<Row>([a, b, {}], [b, {}, c], idOf)).toEqual([{}, c]);
});

test('a like counts once', () => {
  const liked = withLike({ likenums: '4', is_like: '0' }, true);
  expect(liked).toEqual({ likenums: 5, is_like: 1 });
  // `toBe` demands the very same object: a row already liked comes back untouched, so 5 doesn't
  // become 6.
  expect(withLike(liked, true)).toBe(liked);
});
