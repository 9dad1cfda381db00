/*
 * Lists the questions about a course page by page and shows the answer to a pressed one. Each
 * loaded page also tells whether the course is bought, and `isOpen` uses that to decide which rows
 * react to a press.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { isOne } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { usePagedList } from '@/services/usePagedList';
import { QuesItem, type QuestionRow } from '@/shared/questions/QuesItem';
import { AskAnswer } from './AskAnswer';
import { TabList, type PageEnd } from './TabList';

import type { Id } from '@/services/routeTypes';

/** `stid` is the question in the library, `is_charge` marks those that come with the course. */
type Row = QuestionRow & { stid: Id; is_charge?: Id };

type Data = { list?: { list?: Row[] }[]; is_buy_course?: Id };

/** Whoever has not bought the course may read the first answers. */
const FREE = 3;

/**
 * Without the course, places 0, 1 and 2 are open and place 3 is not, whatever `is_charge` says.
 * With it the place no longer counts, just `is_charge`.
 */
const isOpen = (bought: Id, row: Pick<Row, 'is_charge'>, place: number): boolean =>
  isOne(bought) ? isOne(row.is_charge) : place < FREE;

/** What was asked about the course's chapters. */
export function QuestionsTab({ courseId, pageEnd }: { courseId: Id; pageEnd: PageEnd }) {
  const [bought, setBought] = useState<Id>(0);
  // The `stid` of the question whose answer is shown, or undefined while none is.
  const [asked, setAsked] = useState<Id>();
  const list = usePagedList<Row>({
    url: coreApi.courseAskList,
    // The paging fields are spread last, so they would win over a field of the same name.
    params: page => ({ courseId, stid: 0, ...page }),
    rows: (data: Data) => data.list?.[0]?.list,
    onPage: (data: Data) => setBought(data.is_buy_course ?? 0),
  });
  // A closed row gets no handler at all. `AskAnswer` is mounted just while a question is chosen,
  // so it starts afresh after it was hidden.
  return (
    <View style={styles.list}>
      <TabList list={list} pageEnd={pageEnd}>
        {(row, place) => (
          <QuesItem
            item={{ ...row, viewnums: row.viewnums || 0 }}
            handleDetail={isOpen(bought, row, place) ? () => setAsked(row.stid) : undefined}
          />
        )}
      </TabList>
      {asked !== undefined && <AskAnswer id={asked} hide={() => setAsked(undefined)} />}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: scaleSize(24) } });
