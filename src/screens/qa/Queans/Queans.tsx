/*
 * Shows the Q&A tab: a row of sub-tabs named by the academy and, below it, the page that the name
 * of the current one calls for. `titles` loads the list, its `onLoad` picks a sub-tab, and `show`
 * makes it current and reads the featured page if need be. A wish in the route params is met by
 * `showWanted` instead, once the list is there. The featured data is held here and not in its
 * page, so it outlasts a change of sub-tab.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { room } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { navigate } from '@/services/navigation';
import { isWebTarget, openTarget, parseTarget } from '@/services/targets';
import { useLatest } from '@/services/useLatest';
import { useRecord } from '@/services/useRecord';
import { AskSubmitButton } from '@/shared/questions/AskSubmitButton';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { NavBar } from '@/ui/NavBar';
import { Text } from '@/ui/Text';
import { Waiting } from '@/ui/Waiting';
import { CourseList } from './CourseList';
import { Featured } from './Featured';
import { TcmCoupe } from './TcmCoupe';
import { TopicList } from './TopicList';
import { useFeatured } from './useFeatured';

import type { Id, ScreenProps } from '@/services/routeTypes';

/** Q&A on one subject; its name tells what is shown below it. */
type QaSubTab = { id: Id; name?: string; project_id?: Id };

/** The one sub-tab for which the academy has the featured page. */
const FEATURED = 10;

// The tab 岚舟问答
export default function Queans({ route, navigation }: ScreenProps<'Queans'>) {
  const [titleId, setTitleId, titleNow] = useLatest<Id>(1);
  // Whether the button for asking may stand below the page. `show` sets it anew for each change;
  // the featured page and the list of questions raise it when they have loaded.
  const [isload, setIsload] = useState(false);
  const featured = useFeatured(() => setIsload(true));
  const { tname, flag } = route.params ?? {};
  const named = (list: QaSubTab[]) => (tname ? list.find(({ name }) => name?.includes(tname)) : undefined);

  // `readsAnew` false keeps featured data that is already there. Without labels the page counts as
  // not there, so an answer with no labels is read again on the next visit, and the button waits
  // for it.
  const show = (id: Id, readsAnew = true) => {
    const isFeatured = same(id, FEATURED);
    const isThere = isFeatured && featured.labels.length > 0;
    setTitleId(id);
    setIsload(isThere);
    if (isFeatured && (readsAnew || !isThere)) featured.load();
  };

  const titles = useRecord<{ list?: QaSubTab[] }, QaSubTab[]>({
    url: campApi.studyTitleList,
    params: { type: 2 },
    // An empty list yields undefined and not [], because `onLoad` relies on there being a first
    // entry.
    read: ({ list }) => (Array.isArray(list) && list.length > 0 ? list : undefined),
    onLoad: list => {
      // Whoever has gone on to another subject since the list was pulled down stays there.
      const hasGoneOn = !same(titleNow(), titleId);
      // Example: the list is pulled down on 10, then 2 is pressed. `titleNow()` gives 2 and
      // `titleId` still 10, so 2 stays, provided the new list still has it. If not, the choice
      // below is made as on first load.
      if (hasGoneOn && list.some(({ id }) => same(id, titleNow()))) return;
      const chosen = named(list);
      // Otherwise `showWanted` selects it.
      if (!chosen || !isOne(flag)) show((chosen ?? list[0]).id);
    },
  });
  const menuList = titles.record ?? [];

  // Somebody has opened the tab for one of its subjects.
  const wanted = isOne(flag) ? named(menuList)?.id : undefined;
  // An effect event, so the effect can depend on `wanted` alone and still call the `show` of the
  // latest render.
  const showWanted = useEffectEvent((id: Id) => {
    // Takes the wish back: `wanted` becomes undefined, and the same subject can be asked for again
    // later with flag 1. Without this a second wish for it would not change `wanted`, and the
    // effect would not run.
    navigation.setParams({ flag: 2 });
    show(id);
  });
  useEffect(() => {
    if (wanted !== undefined) showWanted(wanted);
  }, [wanted]);

  // A press on the current sub-tab does nothing, and coming back to the featured page does not
  // read it again.
  const handleNav = (id: Id) => {
    if (!same(id, titleId)) show(id, false);
  };

  const handleTarget = (target = '') => {
    const { titleId: id } = isWebTarget(target) ? {} : (parseTarget(target) ?? {});
    // A target without a sub-tab, or with 0, is opened like any other. An id that is not in the
    // row is ignored, as there would be no page for it.
    if (!id || same(id, 0)) openTarget(target);
    else if (menuList.some(tab => same(tab.id, id))) setTitleId(id as Id);
  };

  // Before the list has arrived nothing is found; the name is then empty, `page` undefined, and no
  // page is drawn.
  const { name = '', project_id } = menuList.find(({ id }) => same(id, titleId)) ?? {};
  // The page goes by a part of the name, while the featured data is loaded by the id `FEATURED`.
  // Both have to point to the same sub-tab.
  const page = ['精选', '中医科普', '医案解析', '课程重点'].find(word => name.includes(word));
  // The page is keyed by the sub-tab, so two subjects with the same kind of page do not share
  // search word, order or rows.
  return (
    <View style={styles.screen}>
      <NavBar title="岚舟问答" right={<Messages count={featured.messages} />} />
      <Loaded {...titles.view}>
        <SubTabs tabs={menuList} current={titleId} onPress={handleNav} />
        <View key={String(titleId)} style={styles.page}>
          {page === '精选' &&
            (featured.isComing ? (
              <Waiting />
            ) : (
              <Featured data={featured} onTarget={handleTarget} onRefresh={titles.load} />
            ))}
          {page === '中医科普' && <TcmCoupe ptid={project_id} setLoad={() => setIsload(true)} />}
          {page === '医案解析' && <TopicList />}
          {page === '课程重点' && <CourseList />}
          {isload && (page === '精选' || page === '中医科普') && <AskSubmitButton />}
        </View>
      </Loaded>
    </View>
  );
}

const Messages = ({ count }: { count: number }) => (
  <Pressable onPress={() => navigate('MsgList')} style={room(20)} accessibilityRole="button" accessibilityLabel="消息">
    <Icon name="notifications-outline" size={46} />
    {count > 0 && <View style={styles.dot} accessibilityLabel="有新消息" />}
  </Pressable>
);

type SubTabsProps = { tabs: QaSubTab[]; current: Id; onPress: (id: Id) => void };

const SubTabs = ({ tabs, current, onPress }: SubTabsProps) => (
  <View>
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.tabs}
      accessibilityRole="tablist"
    >
      {tabs.map(({ id, name }) => {
        // The bar is drawn under each name and merely coloured for the current one; left out, the
        // other names would sink to the bottom of the row.
        const selected = same(id, current);
        return (
          <Pressable
            key={id}
            style={styles.tab}
            onPress={() => onPress(id)}
            accessibilityRole="tab"
            aria-selected={selected}
          >
            <Text look={selected ? 'heading' : 'body'} color={selected ? 'ink' : 'muted'}>
              {name}
            </Text>
            <View style={[styles.bar, selected && styles.selected]} />
          </Pressable>
        );
      })}
    </ScrollView>
  </View>
);

/**
 * `flexGrow` with `space-around` spreads a few sub-tabs over the whole width, while more of them
 * can still be scrolled.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.white },
  page: { flex: 1, backgroundColor: colors.ground },
  dot: {
    position: 'absolute',
    top: scaleSize(20),
    right: scaleSize(20),
    width: scaleSize(16),
    height: scaleSize(16),
    borderRadius: scaleSize(8),
    backgroundColor: colors.red,
  },
  tabs: { flexGrow: 1, justifyContent: 'space-around', paddingHorizontal: scaleSize(16) },
  tab: { height: scaleSize(88), alignItems: 'center', justifyContent: 'flex-end', paddingHorizontal: scaleSize(16) },
  bar: { width: scaleSize(38), height: scaleSize(8), marginVertical: scaleSize(8), borderRadius: scaleSize(4) },
  selected: { backgroundColor: colors.brand },
});
