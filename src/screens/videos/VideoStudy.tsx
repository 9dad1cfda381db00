/*
 * Shows short videos under a line of labels, with a way to the search above them. The chosen label
 * is the one state held here: it marks the tab, becomes the filter of each request, and goes along
 * when a card is opened. Labels and videos are loaded apart from each other, so the list needn't
 * wait for the labels.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { plainRows, same } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { gateOpenId, type ApiReply } from '@/services/request';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SearchPill } from '@/ui/SearchPill';
import { TabLine } from '@/ui/TabLine';
import { VItem } from './parts/VItem';

import type { Id } from '@/services/routeTypes';
import type { ShortVideo } from './parts/records';

type Label = { id: Id; name: string };

/** Its own ids begin above this one. */
const ALL: Label = { id: 1, name: '全部' };

/** 全部 shows the best of all. */
const filterOf = (label: Id) => {
  // The first tab sends `is_jx` in place of its own id. Label 7 sends `label_id: 7`, and an id
  // that is not a number above 1 sends no filter.
  if (same(label, ALL.id)) return { is_jx: 1 };
  return Number(label) > 1 ? { label_id: label } : {};
};

// Short videos by label, and the way to their search
export default function VideoStudy() {
  const [categoryid, setCategoryid] = useState(ALL.id);
  // Until the labels have come, the first tab stands there alone.
  const { record: labels = [ALL], load } = useRecord({
    url: mediaApi.geVideoLabelList,
    // The labels lie beside `data` in the reply, so they are read from the whole reply. `ALL` is
    // put in front here, as it is not one of them.
    read: (_, reply: ApiReply & { list?: Label[] }) => [ALL, ...(plainRows(reply.list) as Label[])],
  });
  const { view, patch } = usePagedList<ShortVideo>({
    url: mediaApi.indexVideoList,
    params: page => ({ ...page, ...filterOf(categoryid) }),
    of: categoryid,
    keepsRows: true,
  });
  useAppEvent('changeShortVideo', ({ id, ...figures }) => patch(id, figures));
  // Pulling down asks for the labels again as well as the videos. It is handed over after
  // `{...view}`, or the list's own `onRefresh` would win.
  const refresh = () => {
    void load();
    view.onRefresh();
  };
  return (
    <Screen title="中医短视频">
      <TabLine
        tabs={labels.map(({ id, name }) => ({ id, label: name }))}
        current={categoryid}
        onChange={setCategoryid}
        scrolls
      />
      <SearchPill
        text="搜一下你想看的短视频"
        onPress={() => gateOpenId(() => push('Search', { titId: 1 }))}
        style={styles.search}
      />
      <View style={styles.list}>
        <PagedList
          {...view}
          onRefresh={refresh}
          isshowempy
          emptymsg="暂无信息"
          moremsg="加载更多数据..."
          refreshmsg="正在加载中..."
          contentStyle={styles.cards}
          renderItemView={video => (
            <VItem video={video} onPress={() => push('VideoInfo', { type: categoryid, id: video.id, page: 2 })} />
          )}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: margin, marginVertical: scaleSize(20) },
  list: { flex: 1, backgroundColor: colors.ground },
  cards: { paddingBottom: scaleSize(32) },
});
