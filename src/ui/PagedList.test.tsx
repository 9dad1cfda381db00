import { useState } from 'react';
import { Text } from 'react-native';
import { render, screen } from '@testing-library/react-native';

import { PagedList } from './PagedList';

import type { Foot } from '@/services/paging';

type Row = { id: number };

/** Remembers which row it was made for, as a picture does. */
const Remembering = ({ id }: Row) => {
  const [first] = useState(id);
  return <Text>{`${id} ${first}`}</Text>;
};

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
  rerender(list([2, 3, 3]));
  expect(screen.getAllByText(/\d/).map(({ props }) => props.children)).toEqual(['2 2', '3 3', '3 3']);
});

const DONE = '以上已加载完所有数据';
const MORE = '正在加载更多数据...';
const EMPTY = '暂无信息';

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
  expect([DONE, MORE, EMPTY].filter(text => screen.queryByText(text))).toEqual(said ? [said] : []);
});
