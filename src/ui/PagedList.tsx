import { Component, memo, useEffectEvent, useLayoutEffect, useRef, type ReactElement, type ReactNode } from 'react';
import {
  FlatList,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { covered } from '@/platform/focus';
import { phone } from '@/platform/os';
import { RefreshControl } from '@/platform/refreshControl';
import { CampNoData } from './CampNoData';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { LoadFailed } from './LoadFailed';
import { scaleSize } from '@/base/scale';
import { Spinner } from './Spinner';
import { Text } from './Text';
import { useRest } from './useRest';
import { useReturnToEnd } from './useReturnToEnd';
import { Waiting } from './Waiting';

import type { Foot } from '@/services/paging';

type Props<Row> = {
  dataArray: Row[];
  /** What the rows are of: a tab, an order, a search. Those of another one begin at their first. */
  of?: string;
  /** They are still those of the tab or search before: faded, and presses do nothing. */
  areOld?: boolean;
  /** The place of a row that has gone, new with each: those below it have come under a finger that may be on its way down. */
  movedUp?: { from: number };
  /** How far down that is. Without it below the header, for whoever has scrolled past it. */
  firstRowAt?: number;
  /** What tells one row from another. Without it a row is known by its place. */
  idOf?: (row: Row) => unknown;
  isLoading?: boolean;
  /** A first page has been there: the header stays while the rows of another tab are on their way. */
  hasStarted?: boolean;
  error?: boolean;
  /** Says more than that the connection may have broken. */
  refusal?: string;
  isRefreshing?: boolean;
  showFoot?: Foot;
  /** 1 draws a thin line between rows. */
  isSeparator?: boolean | 0 | 1;
  renderItemView: (row: Row, index: number) => ReactElement | null;
  listHeaderView?: () => ReactElement | null;
  /** Replaces the standard foot. */
  _renderFooterView?: () => ReactElement | null;
  onEndReached?: () => void;
  onRefresh?: () => void;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  emptymsg?: string;
  /** Below the last row, however few there are. Without it only a list of a page or more says that it ends. */
  endmsg?: string;
  /** Beside the sign that more is on its way. */
  moremsg?: string;
  /** Below the sign that the list is read anew; Android has no room for it. */
  refreshmsg?: string;
  /** Whether an empty list says so. */
  isshowempy?: boolean | 0 | 1;
  /** Rows that are pages of their own: few are there at a time. */
  hasHeavyRows?: boolean;
  /** 0 where nothing in it can be pressed: a keyboard still scrolls it then. */
  tabIndex?: 0;
  NoDateStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** Two quick taps on a row that goes shall not reach the next one; whoever goes through the rows quickly shall. */
const MOVED_REST = 300;

const HEAVY = { initialNumToRender: 2, maxToRenderPerBatch: 3, windowSize: 5, updateCellsBatchingPeriod: 50 };

/** Draws a list that arrives page by page; `usePagedList` gives it most of what it needs. */
export function PagedList<Row>(props: Props<Row>) {
  const { dataArray, isLoading, error, isRefreshing = false, onRefresh, listHeaderView, renderItemView } = props;
  const { onHeader, ...scrolling } = useScrolling(props);
  const keepsHeader = props.hasStarted && !!listHeaderView;
  const keys = keysOf(dataArray ?? [], props.idOf);
  const firstResting = useRest(props.movedUp, MOVED_REST) && props.movedUp ? props.movedUp.from : Infinity;
  if (isLoading && !error && !keepsHeader) return <Waiting />;
  if (error && !keepsHeader) return <Failure {...props} />;
  return (
    <FlatList
      style={styles.list}
      contentContainerStyle={props.contentStyle}
      tabIndex={props.tabIndex}
      data={dataArray}
      keyExtractor={(_, index) => keys[index] ?? String(index)}
      renderItem={({ item, index }) => (
        <SafeRow row={item}>
          <View
            style={[props.areOld && styles.old, index >= firstResting && styles.resting]}
            {...covered(!!props.areOld)}
          >
            <RowView row={item} index={index} draw={renderItemView} />
          </View>
        </SafeRow>
      )}
      ItemSeparatorComponent={props.isSeparator ? Divider : null}
      ListHeaderComponent={listHeaderView && <View onLayout={onHeader}>{listHeaderView()}</View>}
      ListFooterComponent={<Footer {...props} />}
      ListFooterComponentStyle={styles.footer}
      refreshControl={
        onRefresh && <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} title={props.refreshmsg} />
      }
      {...scrolling}
      onEndReachedThreshold={0.5}
      {...(props.hasHeavyRows ? HEAVY : { initialNumToRender: 10 })}
      removeClippedSubviews={phone.os === 'android'}
      keyboardShouldPersistTaps="handled"
    />
  );
}

/** Where the list stands: other rows begin at the first, and the end can be reached again. */
function useScrolling<Row>({ of, dataArray, firstRowAt, onScroll, onEndReached }: Props<Row>) {
  const ref = useRef<FlatList<Row>>(null);
  const header = useRef(0);
  const { place, reachEnd, watchEnd } = useReturnToEnd(onEndReached);
  // A list that is out of sight can't be moved: it waits until it is seen again.
  const due = useRef<number>(undefined);
  const startAtFirstRow = useEffectEvent(() => {
    const offset = firstRowAt ?? header.current;
    if (place.current <= offset) return;
    due.current = offset;
    ref.current?.scrollToOffset({ offset, animated: false });
  });
  // A list that was emptied to be read anew may have its rows back before it has moved up.
  const isEmpty = !dataArray?.length;
  useLayoutEffect(() => startAtFirstRow(), [of, isEmpty]);

  return {
    ref,
    onHeader: ({ nativeEvent }: LayoutChangeEvent) => {
      header.current = nativeEvent.layout.height;
    },
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      const offset = due.current;
      if (offset === undefined || nativeEvent.layout.height === 0) return;
      due.current = undefined;
      ref.current?.scrollToOffset({ offset, animated: false });
    },
    onEndReached: reachEnd,
    onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (due.current !== undefined && event.nativeEvent.contentOffset.y <= due.current + 1) due.current = undefined;
      // The list itself tells once for each length that its end is near, and some are too short to get away from it.
      watchEnd(event);
      onScroll?.(event);
    },
  };
}

type RowProps<Row> = { row: Row; index: number; draw: Props<Row>['renderItemView'] };

/** Drawn anew when it has changed, not whenever the list moves. */
const RowView = memo(({ row, index, draw }: RowProps<any>) => draw(row, index));

type SafeRowProps = { row: unknown; children: ReactNode };

/** A row that can't be drawn leaves its place to the others until it has changed. React hands errors to classes only. */
class SafeRow extends Component<SafeRowProps, { row?: unknown; hasFailed: boolean }> {
  state = { row: this.props.row, hasFailed: false };
  static getDerivedStateFromError = () => ({ hasFailed: true });
  static getDerivedStateFromProps = ({ row }: SafeRowProps, state: { row?: unknown }) =>
    row === state.row ? null : { row, hasFailed: false };
  render() {
    return this.state.hasFailed ? null : this.props.children;
  }
}

/** A row keeps its key, and so its pictures, while others come and go. The academy may send one twice. */
function keysOf<Row>(rows: Row[], idOf?: (row: Row) => unknown): string[] {
  const seen = new Map<string, number>();
  return rows.map((row, index) => {
    const id = String(idOf?.(row) ?? `#${index}`);
    const times = seen.get(id) ?? 0;
    seen.set(id, times + 1);
    return times ? `${id}#${times}` : id;
  });
}

const Failure = ({ refusal, onRefresh }: { refusal?: string; onRefresh?: () => void }) => (
  <LoadFailed text={refusal || undefined} onRetry={onRefresh} />
);

function Footer<Row>(props: Props<Row>): ReactNode {
  if (props.error) return <Failure {...props} />;
  if (props.isLoading) return <Waiting style={styles.coming} />;
  return props._renderFooterView ? props._renderFooterView() : <StandardFoot {...props} />;
}

const FootText = ({ children }: { children: string }) => (
  <Text look="note" center style={styles.foot}>
    {children}
  </Text>
);

const Divider = () => <View style={styles.divider} />;

/** Everything is there, more is coming, or there is nothing at all. */
function StandardFoot<Row>({
  dataArray,
  showFoot,
  isRefreshing,
  isshowempy,
  emptymsg,
  endmsg,
  moremsg = '正在加载更多数据...',
  NoDateStyle,
}: Props<Row>): ReactNode {
  const count = dataArray?.length ?? 0;
  if (showFoot === 1 && (endmsg || count >= CONST.global.pagesize)) {
    return <FootText>{endmsg ?? '以上已加载完所有数据'}</FootText>;
  }
  if (showFoot === 2 || (showFoot === 0 && count > 0)) {
    return (
      // As high without the words: a foot that grows or shrinks would count as an end that is reached anew.
      <View style={styles.more}>
        {showFoot === 2 && (
          <>
            <Spinner />
            <FootText>{moremsg}</FootText>
          </>
        )}
      </View>
    );
  }
  if (!showFoot && isshowempy && count === 0 && !isRefreshing) {
    return <CampNoData emptymsg={emptymsg} nodatastyle={[styles.empty, NoDateStyle]} />;
  }
  return null;
}

const styles = StyleSheet.create({
  // What gets the focus of a keyboard stays clear of a bar that lies over the list.
  list: { flex: 1, scrollPaddingTop: CONST.statusheight + scaleSize(88) } as object,
  old: { opacity: 0.4, pointerEvents: 'none' },
  resting: { pointerEvents: 'none' },
  // Else a browser keeps the foot in sight, and not the first rows that arrive above it.
  footer: { overflowAnchor: 'none' } as object,
  // As high as the screen, so that whoever has scrolled to the tabs stays there.
  coming: { minHeight: CONST.height, justifyContent: 'flex-start', paddingTop: scaleSize(60) },
  divider: { height: scaleSize(1), marginHorizontal: scaleSize(30), backgroundColor: colors.line },
  more: { height: scaleSize(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  foot: { padding: scaleSize(24) },
  empty: { height: scaleSize(800), justifyContent: 'center' },
});
