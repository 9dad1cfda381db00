import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { useAppEvent } from '@/services/events';
import { coreApi } from '@/services/endpoints';
import { CONST } from '@/base/CONST';
import { afterExam, ExamChapterRow, type ExamChapter } from '@/shared/ExamChapterRow';
import { scaleSize } from '@/base/scale';
import { usePagedList } from '@/services/usePagedList';
import { Broken, Nothing, Waiting } from './TabNotes';

import type { Id } from '@/services/routeTypes';

type Props = {
  typeId?: Id;
  chapterId?: Id;
  onLocked: (locked: boolean) => void;
  onLeave: () => void;
};

/** The self-tests of the chapter. They stand in the course's page, which is long enough to hold all of them. */
export function TestsTab({ typeId, chapterId, onLocked, onLeave }: Props) {
  const list = usePagedList<ExamChapter>({
    url: coreApi.examchapters,
    params: page => ({ typeId, label_id: 1, ...page, chapter_id: chapterId ?? '' }),
  });

  useAppEvent('changeExamData', ({ typeId: test, answerId }) => {
    if (Number(test) > 0) list.patch(test, row => afterExam(row, answerId));
  });

  const more = useEffectEvent(() => list.more());
  const { length } = list.rows;
  useEffect(() => {
    if (length > 0) more();
  }, [length]);

  if (list.view.isLoading) return <Waiting />;
  if (list.view.error) return <Broken onRetry={list.refresh} />;
  if (length === 0) return <Nothing />;
  return (
    <View style={styles.list}>
      {list.rows.map((exam, i) => (
        <View key={exam.id} style={i > 0 && styles.line}>
          <ExamChapterRow exam={exam} onLocked={onLocked} onLeave={onLeave} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { marginTop: scaleSize(16), backgroundColor: '#fff' },
  line: { borderTopWidth: scaleSize(1), borderTopColor: CONST.global.septalLineColor },
});
