import { useImperativeHandle, type ReactNode, type RefObject } from 'react';
import { View } from 'react-native';

import { Broken, Nothing, Waiting } from './TabNotes';

import type { Id } from '@/services/routeTypes';
import type { usePagedList } from '@/services/usePagedList';

/** What the page calls when it has been read to its end. */
export type PageEnd = RefObject<(() => void) | null>;

type Props<Row extends { id?: Id }> = {
  list: ReturnType<typeof usePagedList<Row>>;
  pageEnd: PageEnd;
  children: (row: Row, place: number) => ReactNode;
};

/** The rows of a tab. They stand in the course's page, which scrolls them and asks for more. */
export function TabList<Row extends { id?: Id }>({ list, pageEnd, children }: Props<Row>) {
  useImperativeHandle(pageEnd, () => list.more);
  if (list.view.isLoading) return <Waiting />;
  if (list.view.error) return <Broken refusal={list.view.refusal} onRetry={list.refresh} />;
  if (list.rows.length === 0) return <Nothing />;
  return list.rows.map((row, place) => <View key={`${place}-${row.id}`}>{children(row, place)}</View>);
}
