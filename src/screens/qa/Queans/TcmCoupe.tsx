/*
 * Lists the questions of one project, page by page, under a header with a search field and two
 * orders. Word and order are state here and go into the params of the paged list, which starts
 * anew when either changes. Each loaded page is reported through `setLoad`, on which the parent
 * shows its button for asking.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { ASK_ROOM } from '@/shared/questions/AskSubmitButton';
import { QuesItem, type QuestionRow } from '@/shared/questions/QuesItem';
import { PagedList } from '@/ui/PagedList';
import { SearchField } from '@/ui/SearchField';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * `type` is what the academy is sent; the state below starts with 2, the first entry.
 */
const ORDERS = [
  { type: 2, label: '最热' },
  { type: 0, label: '最新' },
];

type Props = { ptid?: Id; setLoad: () => void };

/** The questions of one project, with a search of their own. */
export function TcmCoupe({ ptid, setLoad }: Props) {
  const [searchVal, setSearchVal] = useState('');
  const [type, setType] = useState(2);
  // ' 脉 ' is sent as '脉'; a field of blanks gives undefined, so no word is sent.
  const keywords = searchVal.trim() || undefined;
  // `ptid` is missing from `of`, because the parent mounts this component anew for each sub-tab.
  const list = usePagedList<QuestionRow>({
    url: askApi.list,
    params: page => ({ ...page, type, ptid, keywords }),
    of: [type, searchVal],
    waitsWhenRefused: true,
    onPage: setLoad,
  });
  // Searching for the same text again would leave the state, and so the list, unchanged; the
  // header therefore calls `refresh` in that case.
  return (
    <PagedList
      {...list.view}
      isshowempy
      emptymsg="暂无信息"
      contentStyle={styles.list}
      listHeaderView={() => (
        <View style={styles.head}>
          <SearchField
            hint="看看有没有你感兴趣的内容"
            keyWord={searchVal}
            onSearch={text => (text === searchVal ? void list.refresh() : setSearchVal(text))}
            style={styles.search}
          />
          <View style={styles.orders} accessibilityRole="tablist">
            {ORDERS.map((order, i) => {
              const current = order.type === type;
              return (
                <Pressable
                  key={order.type}
                  style={[styles.order, i > 0 && styles.next]}
                  onPress={() => setType(order.type)}
                  hitSlop={8}
                  accessibilityRole="tab"
                  aria-selected={current}
                >
                  <Text look="small" bold={current} color={current ? 'ink' : 'muted'}>
                    {order.label}
                  </Text>
                </Pressable>
              );
            })}
          </View>
        </View>
      )}
      renderItemView={item => <QuesItem item={item} handleDetail={() => push('QDetail', { id: item.id })} />}
    />
  );
}

/**
 * `ASK_ROOM` keeps the last question clear of the button that the parent lays over the list.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: ASK_ROOM },
  head: { marginBottom: scaleSize(8) },
  search: { margin, marginTop: scaleSize(20), marginBottom: 0, backgroundColor: colors.white },
  orders: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', padding: scaleSize(24) },
  order: { paddingHorizontal: scaleSize(18) },
  next: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: colors.faint },
});
