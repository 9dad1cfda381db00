/*
 * Lists earlier questions with their saved answers and takes a new one. The history hook supplies
 * the rows and what is being waited for; this screen adds the typed text and a store of measured
 * heights. A new question is put into storage, from where the answer screen takes it, and that
 * screen is given the function that reads the history again.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { alert } from '@/platform/alert';
import { push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { useBusy } from '@/services/useBusy';
import { CampNoData } from '@/ui/CampNoData';
import { Card } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { SmallButton } from '@/ui/SmallButton';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';
import { AnswerFoot, AskedQuestion } from '../parts/AnswerCard';
import { AskScreen } from '../parts/AskScreen';
import { QuestionInput } from '../parts/QuestionInput';
import { answerPage } from './answerPage';
import { AutoHeightHtmlView } from './AutoHeightHtmlView';
import { useHistory, type SavedAnswer } from './useHistory';

/** How high an answer was, and in which generation of the list. */
type Heights = Map<unknown, { height: number; generation: number }>;

// The AI assistant: earlier questions with their answers, and the field for a new one
export default function AqHistory() {
  // `waitsFor` is 'first' while the list is read from its beginning and 'more' while a further
  // page is. `generation` tells one list from the next.
  const { rows, waitsFor, hasFailed, generation, ...history } = useHistory();
  // Kept in a ref, because noting a height must not draw the screen again. A row that is mounted
  // anew can start with the height it had.
  const heights = useRef<Heights>(new Map());
  const [text, setText] = useState('');

  const once = useBusy();

  const sendQuestion = () =>
    once(async () => {
      const question = text.trim();
      // The button appears for any text, also for spaces, so the trimmed question has to be
      // checked here.
      if (!question) return alert('提示', '请输入您的问题后再点发送');
      await openStored('aqcontent', question, () => {
        // Emptied only in this callback, so the text stays in the field until the question is
        // handed over.
        setText('');
        push('AqDetail', { aq: 1, refresh: history.refreshHistory });
      });
    });

  // The button depends on the untrimmed text: a single space already shows it.
  const panel = (
    <View style={styles.panel}>
      <QuestionInput highest={100} value={text} onChangeText={setText} style={styles.input} />
      {text !== '' && (
        <View style={styles.send}>
          <SmallButton title="发送" look="main" onPress={sendQuestion} />
        </View>
      )}
    </View>
  );

  // Spinner and error for the whole list are meant for a list without rows. Once there are some, a
  // failed reading leaves them in place.
  return (
    <AskScreen panel={panel}>
      <PagedList
        // A new list begins at its top, where the newest question stands, and measures its answers anew.
        key={generation}
        dataArray={rows}
        idOf={row => row.id}
        isLoading={waitsFor === 'first' && rows.length === 0}
        isRefreshing={waitsFor === 'first'}
        error={hasFailed && rows.length === 0}
        onRefresh={history.refreshHistory}
        onEndReached={history.loadMoreHistory}
        hasHeavyRows
        contentStyle={styles.list}
        renderItemView={row => <AnswerRow row={row} heights={heights.current} generation={generation} />}
        _renderFooterView={() => <Foot isEmpty={rows.length === 0} isLoading={waitsFor === 'more'} />}
      />
    </AskScreen>
  );
}

type RowProps = { row: SavedAnswer; heights: Heights; generation: number };

function AnswerRow({ row, heights, generation }: RowProps) {
  const { id, question, airesult } = row;
  // Heights outlive the list they were measured in, so the generation is compared: one noted in
  // generation 3 is passed over in generation 4, and the answer is measured from the start.
  // Measuring then overwrites the entry under the same id.
  const known = heights.get(id);
  return (
    <Card>
      <AskedQuestion text={question} />
      {airesult ? (
        <AutoHeightHtmlView
          html={answerPage(airesult)}
          startHeight={known?.generation === generation ? known.height : undefined}
          onHeightChange={height => heights.set(id, { height, generation })}
        />
      ) : null}
      <AnswerFoot />
    </Card>
  );
}

function Foot({ isEmpty, isLoading }: { isEmpty: boolean; isLoading: boolean }) {
  // Comes before the loading state, so a list without rows never shows the small footer.
  if (isEmpty) return <CampNoData emptymsg="暂无信息" nodatastyle={styles.empty} />;
  // As high without a word: a list that grows and shrinks at its end would ask for more without end.
  return (
    <View style={styles.more}>
      {isLoading && (
        <>
          <Spinner />
          <Text look="note">加载中...</Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: scaleSize(20) },
  input: { flex: 1 },
  // Beside the last line of what is typed.
  send: { height: scaleSize(84), justifyContent: 'center' },
  list: { gap: scaleSize(24), paddingVertical: scaleSize(12) },
  empty: { height: 300, justifyContent: 'center' },
  more: {
    height: scaleSize(48),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(12),
  },
});
