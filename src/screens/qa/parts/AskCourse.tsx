/*
 * Shows courses as tabs at the side and the chapters of the current one beside them. A press on a
 * chapter is kept in local state, and 确定 hands it to the host without closing the sheet. The tab
 * that is open and the chapter that is chosen are separate, so looking through other courses
 * doesn't lose the choice. The chapter list is keyed by the course, which makes it start at the
 * top after a change of tab.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rowsOf, same } from '@/base/text';
import { CampNoData } from '@/ui/CampNoData';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { SideTabs } from '@/ui/SideTabs';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { CourseTree } from './courseTree';

type Props = {
  isShow: boolean;
  /** Not empty: the first course is highlighted at first. */
  categories: CourseTree;
  hide: () => void;
  /** 确定: the chapter that was pressed last and its course, both 0 before any was. Closing is up to the host. */
  handleShowM: (chapterId: Id, courseId: Id) => void;
};

/** Chooses a chapter of a course. It stays mounted while hidden, so that it opens again as it was left. */
export function AskCourse({ isShow, categories, hide, handleShowM }: Props) {
  // Read from `categories` at the first mount alone. A tree that arrives later would leave this at
  // 0 with no chapters, which is why the host has to wait for one that isn't empty.
  const [catId, setCatId] = useState<Id>(categories[0]?.id ?? 0);
  // Both ids are set in one step by a press on a chapter, so they belong together even when
  // another tab is open by the time of 确定.
  const [{ stid, ptid }, setChosen] = useState<{ stid: Id; ptid: Id }>({ stid: 0, ptid: 0 });
  // A course that isn't found, or has no chapters, gives an empty list and so the empty view.
  const chapters = rowsOf(categories.find(({ id }) => same(id, catId))?.children);
  return (
    <Sheet isShow={isShow} onClose={hide} panelStyle={styles.panel}>
      <View style={styles.columns}>
        <SideTabs tabs={categories} current={catId} onPress={({ id }) => setCatId(id)} ground="white" />
        <ScrollView key={catId} style={styles.chapters}>
          {chapters.map(({ id, name }) => {
            // The course counts too: with chapter 5 of course 2 chosen, a chapter 5 under course 3
            // stays unmarked.
            const selected = same(id, stid) && same(catId, ptid);
            return (
              <Pressable
                key={id}
                style={({ pressed }) => [styles.chapter, pressed && styles.pressed]}
                onPress={() => setChosen({ stid: id, ptid: catId })}
                accessibilityRole="radio"
                aria-checked={selected}
              >
                <Text lines={2} color={selected ? 'honey' : 'ink'} bold={selected}>
                  {name}
                </Text>
              </Pressable>
            );
          })}
          {chapters.length === 0 && <CampNoData nodatastyle={styles.empty} />}
        </ScrollView>
      </View>
      <View style={styles.buttons}>
        <MainButton title="取消" look="plain" onPress={hide} style={styles.button} />
        <MainButton title="确定" onPress={() => handleShowM(stid, ptid)} style={styles.button} />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  columns: { flex: 1, flexDirection: 'row' },
  chapters: { flex: 1 },
  chapter: {
    minHeight: scaleSize(100),
    justifyContent: 'center',
    marginHorizontal: scaleSize(28),
    paddingVertical: scaleSize(16),
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  pressed: { opacity: 0.6 },
  empty: { paddingTop: scaleSize(160) },
  buttons: {
    flexDirection: 'row',
    gap: scaleSize(24),
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(32),
    borderTopWidth: 1,
    borderTopColor: colors.edge,
  },
  button: { flex: 1 },
});
