/*
 * Loads what the learner owns and the categories, and shows the shop once both are there. From
 * then on `Shelves` holds what is chosen (type, chip and category) and the list of products
 * follows it. The header scrolls with the list and changes the choice through `initList`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { rowsOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { useClockGround } from '@/ui/useClockGround';
import { IntegerHeader, type ItemCategory, type MallInfo } from './IntegerHeader';
import { MallItem, type Item } from './MallItem';

import type { Id } from '@/services/routeTypes';

// The points mall: what the learner has to spend, and what there is for it
export default function Iindex() {
  const mall = useRecord<MallInfo>({ url: mallApi.integralMall });
  // The balance can change on other pages; this event brings the new one in.
  useAppEvent('changeBalance', () => void mall.load());
  const shelves = useRecord({
    url: mallApi.itemClassify,
    // An empty list may also be written as "".
    read: ({ list }: { list?: ItemCategory[] }) => (list === undefined ? undefined : rowsOf(list)),
  });
  // Both stay on screen while they load again, as long as their records are kept.
  if (mall.record && shelves.record) {
    return <Shelves info={mall.record} itemClassify={shelves.record} onRefresh={mall.load} />;
  }
  // Reached only while one of the two is missing. The inner `Loaded` has no content of its own,
  // for with both records there the shop above is shown instead.
  return (
    <Screen title="积分兑换">
      <Loaded {...mall.view}>
        <Loaded {...shelves.view}>{null}</Loaded>
      </Loaded>
    </Screen>
  );
}

type Props = { info: MallInfo; itemClassify: ItemCategory[]; onRefresh: () => void };

function Shelves({ info, itemClassify, onRefresh }: Props) {
  // One state for all three, so that the list never asks for the type of one category with the
  // chip of another. It starts with the first category and no chip; without categories the type is
  // undefined.
  const [shown, setShown] = useState<{ type?: Id; chip: Id; category: number }>({
    type: itemClassify[0]?.item_type,
    chip: 0,
    category: 0,
  });
  const [isshow, setIsshow] = useState(false);
  const clock = useClockGround(0);
  // Without categories there is no type to ask for: the list is paused, and is not shown as
  // loading either, as it would wait for an answer to a request that is not made.
  const isEmpty = itemClassify.length === 0;
  const list = usePagedList<Item>({
    url: mallApi.itemList,
    of: shown,
    // Chip 0 means the whole type and is left out: type 3 with chip 0 asks for `type: 3`, with
    // chip 12 also for `styleId: 12`.
    params: page => ({ type: shown.type, ...page, ...(Number(shown.chip) > 0 && { styleId: shown.chip }) }),
    paused: isEmpty,
  });
  // Pulling down renews the balance along with the products, but not the categories.
  const refresh = () => {
    onRefresh();
    list.view.onRefresh();
  };
  return (
    <View style={styles.screen}>
      <PagedList
        {...list.view}
        {...clock.scrolling}
        // The way back stands in the header.
        hasStarted
        isLoading={!isEmpty && list.view.isLoading}
        onRefresh={refresh}
        isshowempy
        emptymsg="暂无信息"
        listHeaderView={() => (
          <IntegerHeader
            info={info}
            itemClassify={itemClassify}
            tabs_id={shown.category}
            sub_tabs_id={shown.chip}
            isshow={isshow}
            initList={(type, chip, category) => setShown({ type, chip, category })}
            handleShowText={() => setIsshow(!isshow)}
          />
        )}
        renderItemView={item => <MallItem item={item} />}
      />
      {clock.ground}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.ground } });
