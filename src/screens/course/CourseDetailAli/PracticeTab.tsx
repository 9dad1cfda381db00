/*
 * Shows the practice that belongs to one chapter, with the total count and the learner's own, and
 * a button that leads to the practice page. The record is loaded by chapter id and loaded again
 * when the learner returns to this screen. Until there is something to show, one of three notes
 * takes the card's place.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useComingBack } from '@/services/useComingBack';
import { useRecord } from '@/services/useRecord';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { Broken, Nothing, Waiting } from './TabNotes';

import type { Id } from '@/services/routeTypes';

/**
 * Every field is optional because an empty object is also an answer, one that means there is no
 * practice.
 */
type Practice = { name?: string; unit_id?: Id; total_nums?: Id; self_nums?: Id };

/** The scene to practise what the chapter taught. */
export function PracticeTab({ chapterId }: { chapterId: Id }) {
  const { record, view, load } = useRecord<Practice>({
    url: coreApi.getCourseChuck,
    params: { chapter_id: chapterId },
  });
  // Whoever comes back from practising sees it counted.
  useComingBack(() => void load());

  // Failure is tested first: a failed load may leave no record, and the next line would then show
  // the waiting note with no way to retry.
  if (view.hasFailed) return <Broken refusal={view.refusal} onRetry={view.onRetry} />;
  if (!record) return <Waiting />;
  // An empty object is truthy and so passes the check above; without this line it would be drawn
  // as a card with zero counts.
  if (Object.keys(record).length === 0) return <Nothing />;
  // A missing name falls back to the general title and missing counts to 0, while `unit_id` goes
  // on to the practice page as it came.
  const { name, unit_id, total_nums, self_nums } = record;
  return (
    <View style={styles.row}>
      <Text bold lines={2}>
        {name || '场景练习'}
      </Text>
      <View style={styles.figures}>
        <Text look="tiny" color="green" style={styles.tag}>
          练习
        </Text>
        <Text look="note">总练习 {total_nums || 0} 次</Text>
        <Text look="note">我的练习 {self_nums || 0} 次</Text>
      </View>
      <View style={styles.button}>
        <SmallButton title="去练习" onPress={() => push('AIPage', { unit_id })} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { marginTop: scaleSize(16), padding: scaleSize(32), backgroundColor: colors.white },
  figures: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), marginTop: scaleSize(16) },
  tag: {
    paddingHorizontal: scaleSize(14),
    paddingVertical: scaleSize(2),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  button: { flexDirection: 'row', justifyContent: 'flex-end', marginTop: scaleSize(24) },
});
