import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { push } from '@/services/navigation';
import { coreApi } from '@/services/endpoints';
import { getFetch } from '@/services/request';
import { CONST } from '@/base/CONST';
import { OutlinedButton } from '@/shared/ExamChapterRow';
import { scaleSize } from '@/base/scale';
import { Broken, Nothing, Waiting } from './TabNotes';

import type { Id } from '@/services/routeTypes';

type Practice = { name?: string; unit_id?: Id; total_nums?: Id; self_nums?: Id };

/** The scene to practise what the chapter taught. */
export function PracticeTab({ chapterId, onLeave }: { chapterId: Id; onLeave: () => void }) {
  const [practice, setPractice] = useState<Practice | 'waiting' | 'none' | 'broken'>('waiting');
  useEffect(() => {
    if (practice !== 'waiting') return;
    let there = true;
    getFetch<Practice | undefined>(coreApi.getCourseChuck, { chapter_id: chapterId }, () => {}).then(reply => {
      if (!there) return;
      const data = reply?.data;
      if (!reply) setPractice('broken');
      else setPractice(data && Object.keys(data).length > 0 ? data : 'none');
    });
    return () => {
      there = false;
    };
  }, [chapterId, practice]);

  if (practice === 'waiting') return <Waiting />;
  if (practice === 'broken') return <Broken onRetry={() => setPractice('waiting')} />;
  if (practice === 'none') return <Nothing />;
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

const styles = StyleSheet.create({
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
