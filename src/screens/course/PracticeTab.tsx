/*
 * Fetches the practice scene of a chapter and shows its name, its two counts and a button that
 * leads to it. One state value steers the display: `undefined` shows the spinner, `null` the empty
 * note, an object the scene. The effect fills it from the server's answer and runs again when the
 * chapter changes. Pressing the button first tells the parent through `onLeave`, then opens the
 * practice page.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';

import { push } from '@/app/navigation';
import { coreApi } from '@/net/endpoints';
import { getFetch } from '@/net/request';
import { CampNoData } from '@/ui/CampNoData';
import { CONST } from '@/ui/CONST';
import { OutlinedButton } from '@/ui/ExamChapterRow';
import { scaleSize } from '@/ui/scale';

import type { Id } from '@/app/routeTypes';

type Practice = { name?: string; unit_id?: Id; total_nums?: Id; self_nums?: Id };

/** The scene to practise what the chapter taught. */
export function PracticeTab({ chapterId, onLeave }: { chapterId?: Id; onLeave: () => void }) {
  // `null` is a chapter without a scene.
  const [practice, setPractice] = useState<Practice | null>();
  useEffect(() => {
    // Belongs to one run of the effect. When the chapter changes or the tab unmounts, the cleanup
    // turns it off, so a late answer for the earlier chapter cannot overwrite the newer one.
    let there = true;
    getFetch<Practice | undefined>(coreApi.getCourseChuck, { chapter_id: chapterId ?? '' }, () => {}).then(reply => {
      const data = reply?.data;
      // An empty object counts as no scene, just like a missing reply or missing data; without the
      // key check it would be drawn as a scene with the fallback name and two zeros.
      if (there) setPractice(data && Object.keys(data).length > 0 ? data : null);
    });
    return () => {
      there = false;
    };
  }, [chapterId]);

  // Must be told apart from `null` strictly: a loose comparison would keep the spinner turning for
  // a chapter that has no scene.
  if (practice === undefined) return <ActivityIndicator style={styles.waiting} color={CONST.global.warnColor1} />;
  if (practice === null) return <CampNoData emptymsg="暂无信息" nodatastyle={styles.empty} />;
  const { name, unit_id, total_nums, self_nums } = practice;
  return (
    <View style={styles.row}>
      <Text style={styles.name} numberOfLines={2}>
        {name || '场景练习'}
      </Text>
      <View style={styles.figures}>
        <Text style={styles.tag}>练习</Text>
        <Text style={styles.figure}>总练习 {total_nums || 0} 次</Text>
        <Text style={styles.figure}>我的练习 {self_nums || 0} 次</Text>
      </View>
      <View style={styles.button}>
        <OutlinedButton
          title="去练习"
          onPress={() => {
            onLeave();
            push('AIPage', { unit_id });
          }}
        />
      </View>
    </View>
  );
}

/**
 * The tag needs `overflow: 'hidden'`, since on iOS a Text does not clip its background to the
 * rounded corners otherwise.
 */
const styles = StyleSheet.create({
  waiting: { marginTop: scaleSize(120) },
  empty: { height: scaleSize(600), justifyContent: 'center' },
  row: { marginTop: scaleSize(16), padding: scaleSize(32), backgroundColor: '#fff' },
  name: { fontSize: CONST.global.fourSize, fontWeight: '600', color: CONST.global.basicDarkColor },
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(16) },
  tag: {
    paddingHorizontal: scaleSize(14),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: '#EAF3EA',
    fontSize: CONST.global.sevenSize,
    lineHeight: scaleSize(38),
    color: '#2F6E35',
  },
  figure: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  button: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: scaleSize(24) },
});
