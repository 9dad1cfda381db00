/*
 * Lists the posts or news that were collected, opens an entry, and takes it out after a question.
 * What differs between the two lies in TABS: address, parameters, target, note line and the
 * request for taking out. The screen looks up the current tab and works the same way for both, so
 * a further kind of entry mainly needs a further entry there.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { mallApi, mediaApi } from '@/services/endpoints';
import { send, type RequestParams } from '@/services/request';
import { confirm } from '@/ui/confirm';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { PagedList } from '@/ui/PagedList';
import { scaleSize } from '@/base/scale';
import { Screen } from '@/ui/Screen';
import { SmallButton } from '@/ui/SmallButton';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { useBusy } from '@/services/useBusy';
import { usePagedList, type PageRequest } from '@/services/usePagedList';

import type { Id } from '@/services/routeTypes';

/**
 * One type for both tabs: posts are known by id, news by newsid, which is why every field is
 * optional.
 */
type Collected = {
  id?: Id;
  newsid?: Id;
  content?: string;
  add_time?: string;
  viewed?: Id;
  commentnums?: Id;
  likenums?: Id;
};

type Tab = {
  id: number;
  label: string;
  url: string;
  params: (page: PageRequest) => RequestParams;
  open: (row: Collected) => void;
  note: (row: Collected) => string;
  /**
   * Returns the arguments for send as a pair, which the screen spreads into the call.
   */
  cancel: (row: Collected) => [url: string, fields: RequestParams];
};

const TABS: Tab[] = [
  {
    id: 2,
    label: '话题动态',
    url: mallApi.topicCollectList,
    // Posts are asked for with type 1 beside the page; news take the page alone.
    params: page => ({ type: 1, ...page }),
    open: ({ id }) => push('SocialDetail', { id: id!, name: '详情' }),
    note: ({ add_time }) => `收藏时间 ${add_time ?? ''}`,
    cancel: ({ id }) => [mallApi.collect, { id, type: 1, operation: 2 }],
  },
  {
    id: 3,
    label: '青禾早报',
    url: mediaApi.newsCollectList,
    params: page => page,
    open: ({ newsid }) => push('NewsDetail', { id: newsid! }),
    // Figures that are missing read as 0, so the line keeps its three parts.
    note: ({ viewed, commentnums, likenums }) => `${viewed ?? 0}阅读  ${commentnums ?? 0}评论  ${likenums ?? 0}点赞`,
    cancel: ({ newsid }) => [mediaApi.subscribe, { newsIds: newsid, operation: 2 }],
  },
];

/**
 * The list and the removal both use this, so they agree on which row is meant. With ?? an id of 0
 * still counts as an id.
 */
const idOf = ({ id, newsid }: Collected) => id ?? newsid;

const LONGEST = 80;
/**
 * In milliseconds, from reaching the end to the request for the next page.
 */
const END_DELAY = 2000;

/**
 * 80 characters stay as they are; 81 become the first 80 and three dots. A missing text becomes an
 * empty one.
 */
const shortened = (text = '') => (text.length > LONGEST ? `${text.slice(0, LONGEST)}...` : text);

// Posts and news that the learner has collected
export default function Mycollection() {
  const [tabs_id, setTabsId] = useState(TABS[0].id);
  // The lookup finds a tab because tabs_id starts from TABS and TabLine is given the same TABS to
  // choose from.
  const tab = TABS.find(({ id }) => id === tabs_id)!;
  const once = useBusy();
  const list = usePagedList<Collected>({
    url: tab.url,
    params: tab.params,
    of: tabs_id,
    idOf,
    endDelay: END_DELAY,
  });

  // The question is asked inside once, so a second press on the same row is covered while it is
  // still open. The key joins tab and id: post 31 is '2 31' and news 31 is '3 31', so they do not
  // block each other.
  const cancel = (row: Collected) =>
    once(
      async () => {
        if (!(await confirm('您确定要取消该条收藏的内容吗？', undefined, '删除'))) return;
        // Without a successful answer the row stays in the list and no success note appears.
        if (!(await send(...tab.cancel(row)))) return;
        CONST.WToast('取消成功！');
        list.remove(idOf(row));
      },
      { of: `${tab.id} ${idOf(row)}` },
    );

  return (
    <Screen title="我的收藏">
      <TabLine tabs={TABS} current={tabs_id} onChange={setTabsId} />
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无信息"
        renderItemView={row => (
          // A screen reader gets the buttons that it holds.
          <Pressable style={styles.row} onPress={() => tab.open(row)} accessible={false}>
            <Text onPress={() => tab.open(row)} accessibilityRole="button">
              {shortened(row.content)}
            </Text>
            <View style={styles.foot}>
              <Text look="note" style={styles.note}>
                {tab.note(row)}
              </Text>
              <SmallButton title="取消收藏" onPress={() => cancel(row)} />
            </View>
          </Pressable>
        )}
      />
    </Screen>
  );
}

/**
 * The note takes the free width of the foot, which pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  row: {
    marginHorizontal: margin,
    paddingVertical: margin,
    borderBottomWidth: scaleSize(1),
    borderBottomColor: colors.line,
  },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(16) },
  note: { flex: 1 },
});
