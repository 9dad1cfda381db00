/*
 * Shows the question banks as side tabs next to a paged list of the chosen bank's tests.
 * `useBanks` delivers the banks and the label they belong to; the tests wait until there is a
 * bank, and then load for that bank and label. Without a bank the right side shows the state of
 * the banks' own request instead. Both loads share a single loading note over the screen.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { coreApi } from '@/services/endpoints';
import { gate } from '@/services/request';
import { usePagedList } from '@/services/usePagedList';
import { ExamChapterRow } from '@/shared/ExamChapterRow';
import { useExamResults, type ExamChapter } from '@/shared/selfTests';
import { CampNoData } from '@/ui/CampNoData';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { SideTabs } from '@/ui/SideTabs';
import { useLoadingNote } from '@/services/useLoadingNote';
import { useIsExamined } from '../parts/useIsExamined';
import { useBanks, type ExamType } from './useBanks';

/** `isbuy` when the course has to be bought first. */
type Props = { onLocked: (isbuy: boolean) => void };

/** The question banks, and the self-tests of the one that is chosen. */
export function ExamIndex({ onLocked }: Props) {
  const { label_id, view } = useBanks();
  const [chosen, setChosen] = useState<{ bank?: ExamType; presses: number }>({ presses: 0 });
  // Until a tab is pressed the first bank counts as chosen. It is derived here rather than stored,
  // so no extra step is needed when the banks arrive.
  const { bank = view.record?.[0], presses } = chosen;
  const tests = usePagedList<ExamChapter>({
    url: coreApi.examchapters,
    // Page fields and filters go out together: the first page of bank 1 under label 7 asks for
    // typeId=1, label_id=7 and type=0.
    params: page => ({ ...page, typeId: bank?.id, label_id, type: 0 }),
    // A press on the bank that is shown loads it anew.
    of: [bank?.id, presses],
    paused: !bank,
  });
  // A result announced by `changeExamData` updates the row in place, without a new request for the
  // page.
  useExamResults(tests);
  const isExamined = useIsExamined();

  // With a bank the tests decide. Without one, loading lasts until the banks arrive or fail; an
  // empty list is a record too and ends it. Dropping `hasFailed` would leave the note up after a
  // refused request.
  const isLoading = bank ? tests.view.isLoading : !view.record && !view.hasFailed;
  useLoadingNote(isLoading);

  return (
    <View style={styles.columns}>
      {bank && (
        <SideTabs
          tabs={view.record ?? []}
          current={bank.id}
          onPress={next => setChosen({ bank: next, presses: presses + 1 })}
          ground="white"
        />
      )}
      <View style={styles.tests}>
        {bank ? (
          <PagedList
            {...tests.view}
            // The note over the screen says it.
            isLoading={false}
            isshowempy={!isLoading}
            emptymsg="暂无信息"
            listHeaderView={() =>
              bank.app_img_path ? (
                <Image source={pictureUrl(bank.app_img_path)} style={styles.banner} transition={150} />
              ) : null
            }
            renderItemView={exam => (
              <ExamChapterRow
                exam={exam}
                onLocked={onLocked}
                canShare={!isExamined}
                gate={isExamined ? undefined : gate}
                isNarrow
              />
            )}
          />
        ) : (
          <Loaded {...view} waiting={null}>
            <CampNoData nodatastyle={styles.empty} />
          </Loaded>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  columns: {
    flex: 1,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  tests: { flex: 1 },
  banner: {
    height: scaleSize(120),
    margin,
    marginBottom: 0,
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  empty: { flex: 1, justifyContent: 'center' },
});
