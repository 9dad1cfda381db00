/*
 * Lists the self-tests of one chapter, page by page, and opens the consultant's dialog when a
 * locked one is pressed. The paged list feeds both the result hook and `TabList`, which renders
 * the rows and hooks them up to the page's scrolling.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { usePagedList } from '@/services/usePagedList';
import { Consultant } from '@/shared/consultant/Consultant';
import { ExamChapterRow } from '@/shared/ExamChapterRow';
import { useExamResults, type ExamChapter } from '@/shared/selfTests';
import { TabList, type PageEnd } from './TabList';

import type { EwmInfo } from '@/shared/consultant/useConsultant';
import type { Id } from '@/services/routeTypes';

type Props = {
  typeId?: Id;
  chapterId?: Id;
  consultant: { ewminfo?: EwmInfo; ewmbase64: string };
  pageEnd: PageEnd;
};

/** The self-tests of the chapter. */
export function TestsTab({ typeId, chapterId, consultant, pageEnd }: Props) {
  // `isbuy` comes from the locked row that was pressed. Hiding the dialog changes `isShow` only,
  // so `isbuy` stays as it was until the next locked row.
  const [advice, setAdvice] = useState({ isShow: false, isbuy: false });
  const list = usePagedList<ExamChapter>({
    url: coreApi.examchapters,
    // Without a current chapter, `chapter_id` goes out as an empty text.
    params: page => ({ typeId, label_id: 1, ...page, chapter_id: chapterId ?? '' }),
  });
  useExamResults(list);

  return (
    <>
      <TabList list={list} pageEnd={pageEnd}>
        {(exam, place) => (
          <View style={[styles.row, place > 0 && styles.line]}>
            <ExamChapterRow exam={exam} onLocked={isbuy => setAdvice({ isShow: true, isbuy })} />
          </View>
        )}
      </TabList>
      <Consultant {...advice} {...consultant} hide={() => setAdvice({ ...advice, isShow: false })} />
    </>
  );
}

/**
 * The line is drawn above each row but the first, so none stands at the top or the bottom of the
 * list.
 */
const styles = StyleSheet.create({
  row: { backgroundColor: colors.white },
  line: { borderTopWidth: scaleSize(1), borderTopColor: colors.line },
});
