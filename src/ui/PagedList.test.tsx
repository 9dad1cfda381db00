/*
 * Draws `PagedList` with small arrays of ids and checks what a person would notice: which rows
 * keep their state, which take presses, what the foot says and where the list stands. Most tests
 * draw once through `list`, then draw again with changed props, since keys, resting rows and the
 * scroll position only show their effect between two renders.
 */
import { useState } from 'react';
import { FlatList, Text } from 'react-native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { PagedList } from './PagedList';

import type { Foot } from '@/services/paging';

type Row = { id: number };

/** Remembers which row it was made for, as a picture does. */
const Remembering = ({ id }: Row) => {
  // The state is set at the first render only, so the two numbers differ as soon as a row's
  // component is reused for another id.
  const [first] = useState(id);
  return <Text>{`${id} ${first}`}</Text>;
};

/**
 * `props` comes last, so a test can replace `renderItemView` as well as add to the defaults.
 */
const list = (ids: number[], props: object = {}) => (
  <PagedList<Row>
    dataArray={ids.map(id => ({ id }))}
    idOf={({ id }) => id}
    renderItemView={row => <Remembering {...row} />}
    {...props}
  />
);

test('rows stay what they are when one above them goes, also one that came twice', () => {
  const { rerender } = render(list([1, 2, 3, 3]));
  // The keys go from 1, 2, 3, 3#1 to 2, 3, 3#1, so the remaining rows stay mounted. Keyed by
  // place, the first would read '2 1'.
  rerender(list([2, 3, 3]));
  expect(screen.getAllByText(/\d/).map(({ props }) => props.children)).toEqual(['2 2', '3 3', '3 3']);
});

test('rows that have moved up take no press for a moment, those above them do', () => {
  jest.useFakeTimers();
  const pressed = jest.fn();
  const renderItemView = ({ id }: Row) => <Text onPress={() => pressed(id)}>{`row ${id}`}</Text>;
  const pressAll = () => screen.getAllByText(/row/).forEach(row => fireEvent.press(row));
  const { rerender } = render(list([1, 2, 3], { renderItemView }));
  // Row 3 now stands at index 1, where row 2 was. Indexes from 1 on rest for 300 ms, so only row 1
  // at index 0 answers at first.
  rerender(list([1, 3], { renderItemView, movedUp: { from: 1 } }));
  pressAll();
  expect(pressed.mock.calls).toEqual([[1]]);
  act(() => jest.advanceTimersByTime(300));
  pressAll();
  expect(pressed.mock.calls).toEqual([[1], [1], [3]]);
  jest.useRealTimers();
});

const DONE = '以上已加载完所有数据';
const MORE = '正在加载更多数据...';
const EMPTY = '暂无信息';

// The end is announced from a full page on, hence 9 rows against 10. An empty list speaks only if
// asked to and not while it is being refreshed, and a foot of its own replaces the standard texts.
test.each<[rows: number, foot: Foot, props: object, said: string | undefined]>([
  [9, 1, {}, undefined],
  [10, 1, {}, DONE],
  [10, 2, {}, MORE],
  [0, 0, { isshowempy: 1 }, EMPTY],
  [0, 0, {}, undefined],
  [0, 0, { isshowempy: 1, isRefreshing: true }, undefined],
  [10, 1, { _renderFooterView: () => null }, undefined],
])('%i rows and foot %i with %p say %p', (rows, showFoot, props, said) => {
  render(
    list(
      Array.from({ length: rows }, (_, i) => i),
      { showFoot, ...props },
    ),
  );
  // Filtering all three texts also proves that none of the others is shown.
  expect([DONE, MORE, EMPTY].filter(text => screen.queryByText(text))).toEqual(said ? [said] : []);
});

test('a row that cannot be drawn takes down itself, until it has changed', () => {
  const errors = jest.spyOn(console, 'error').mockImplementation(() => {});
  type Named = { id: number; name?: string };
  const named = (rows: Named[]) => (
    <PagedList<Named>
      dataArray={rows}
      idOf={({ id }) => id}
      renderItemView={({ name }) => <Text>{name!.trim()}</Text>}
    />
  );
  const names = () => screen.getAllByText(/./).map(({ props }) => props.children);
  const { rerender } = render(named([{ id: 1, name: '一' }, { id: 2 }, { id: 3, name: '三' }]));
  expect(names()).toEqual(['一', '三']);
  // Row 2 keeps its key, so the same error boundary gets the new row object and forgets its
  // failure. Under another key it would be mounted afresh and prove nothing.
  rerender(named([{ id: 2, name: '二' }]));
  expect(names()).toEqual(['二']);
  errors.mockRestore();
});

test('other rows begin at the first, and the end can be reached again', () => {
  const onEndReached = jest.fn();
  const { rerender } = render(list([1, 2], { of: 'new', onEndReached }));
  const scrollTo = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  const scroll = (y: number) =>
    fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
      nativeEvent: { contentOffset: { y }, contentSize: { height: 1000 }, layoutMeasurement: { height: 500 } },
    });
  // Calls made while the list was first drawn don't count here.
  onEndReached.mockClear();
  // With 1000 of content in a view of 500 the end is at 500. Arriving, going 20 past it and coming
  // back is no new arrival; only leaving to 300 and returning is.
  [300, 500, 520, 500].forEach(scroll);
  expect(onEndReached).not.toHaveBeenCalled();
  [300, 500].forEach(scroll);
  expect(onEndReached).toHaveBeenCalledTimes(1);

  rerender(list([1, 2, 3], { of: 'new', onEndReached }));
  expect(scrollTo).not.toHaveBeenCalled();
  // Another `of` starts the rows over. The list stands at 500 and no header has been laid out, so
  // the offset is 0.
  rerender(list([4, 5], { of: 'hot', onEndReached }));
  expect(scrollTo.mock.calls).toEqual([[{ offset: 0, animated: false }]]);
  scrollTo.mockRestore();
});

test('rows of the tab before cannot be pressed or reached, what stands above them can', () => {
  const pressed = jest.fn();
  const header = () => <Text onPress={() => pressed('tab')}>tab</Text>;
  const row = ({ id }: Row) => <Text onPress={() => pressed(id)}>{`row ${id}`}</Text>;
  const draw = (areOld: boolean) => list([1], { areOld, listHeaderView: header, renderItemView: row });
  // Old rows are hidden from accessibility, so without this option the press would fail at finding
  // the row instead of testing that it does nothing.
  const find = (text: string) => screen.getByText(text, { includeHiddenElements: true });
  const pressBoth = () => ['row 1', 'tab'].forEach(text => fireEvent.press(find(text)));
  const isReached = () => screen.queryByText('row 1', { includeHiddenElements: false }) !== null;
  const { rerender } = render(draw(true));
  expect(isReached()).toBe(false);
  pressBoth();
  expect(pressed.mock.calls).toEqual([['tab']]);
  rerender(draw(false));
  expect(isReached()).toBe(true);
  pressBoth();
  expect(pressed.mock.calls).toEqual([['tab'], [1], ['tab']]);
});
