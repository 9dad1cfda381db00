/*
 * Shows the tests of one question bank under a row of label tabs. Two requests depend on each
 * other: the labels come first, and the paged list waits until one of them gives an id. Choosing
 * another tab changes that id and with it the list. Entering a test replaces this screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rowsOf, same } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { replaceScreen } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { ExamChapterRow } from '@/shared/ExamChapterRow';
import { CampNoData } from '@/ui/CampNoData';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { TabLine } from '@/ui/TabLine';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { ExamChapter } from '@/shared/selfTests';

type ExamLabel = { id: Id; name?: string; num?: Id };

/**
 * The number is added only if it is above zero; '0', a missing one or text that is no number leave
 * the bare name.
 */
const toTab = ({ id, name = '', num }: ExamLabel) => ({ id, label: Number(num) > 0 ? `${name}(${num}）` : name });

// The self-tests of one question bank, by label; only the academy opens it
export default function TestList({ route }: ScreenProps<'TestList'>) {
  const { typeId, name } = route.params;
  // Comes with a page of tests; until then, or if it is empty, the name from the route is shown.
  const [title, setTitle] = useState<string>();
  // Unset until a tab is pressed, so the first label applies without an effect to set it.
  const [chosen, setChosen] = useState<Id>();
  const { record, view } = useRecord<{ labels?: ExamLabel[] }>({ url: coreApi.examlabel, params: { typeId } });
  // A label without an id could neither be a tab nor select tests, and as the first one it would
  // leave the list waiting.
  const labels = rowsOf(record?.labels).filter(({ id }) => !CONST.isNull(id));
  // Undefined only while there are no labels, which pauses the list. Where tabs are drawn there is
  // at least one label, which is why label_id! holds there.
  const label_id = chosen ?? labels[0]?.id;
  const tests = usePagedList<ExamChapter>({
    url: coreApi.examchapters,
    // The label goes along with each page, so later pages stay within the same tab.
    params: page => ({ typeId, label_id, ...page }),
    of: label_id,
    paused: label_id === undefined,
    onPage: (data: { title?: string }) => setTitle(data.title),
  });
  return (
    <Screen title={title || name}>
      <Loaded {...view}>
        {labels.length ? (
          <PagedList
            {...tests.view}
            isSeparator
            isshowempy
            listHeaderView={() => (
              <View style={styles.labels}>
                <TabLine tabs={labels.map(toTab)} current={label_id!} onChange={setChosen} least={CONST.width / 3} />
              </View>
            )}
            renderItemView={exam => (
              <ExamChapterRow
                exam={exam}
                isLocked={!same(exam.is_locked, 0)}
                figures={[
                  ['自测', exam.num, '次'],
                  ['平均', exam.avg_score, '分'],
                ]}
                enter={{
                  title: '点击进入测试',
                  // The chapter's id becomes the typeId of the next screen; it is not the bank's
                  // typeId used above.
                  onPress: () =>
                    replaceScreen(route.key, 'TestIndex', { typeId: exam.id, pattern: 0, name: exam.name }),
                }}
              />
            )}
          />
        ) : (
          <CampNoData nodatastyle={styles.empty} />
        )}
      </Loaded>
    </Screen>
  );
}

const styles = StyleSheet.create({
  labels: { borderBottomWidth: scaleSize(16), borderBottomColor: colors.ground },
  empty: { flex: 1, justifyContent: 'center' },
});
