/*
 * Lists the exam papers of one class under two tabs, waiting and graded, with a search by name.
 * The tab and the search word both go into the request for a page, and the page's answer also
 * carries the totals written on the tabs. Tapping a row leads to a different screen for each tab.
 * When a paper has been graded elsewhere, an event with its id takes it out of the waiting list
 * and brings the list up to date.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { useSearchWord } from '@/shared/search/useSearchWord';
import { PagedList } from '@/ui/PagedList';
import { SearchField } from '@/ui/SearchField';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Paper = { id: Id; name?: string; addtime?: string; read_time?: string; score?: Id };
type Count = { no_read?: Id; read?: Id };

/**
 * These numbers serve twice: as ids of the tabs and as `is_read` in the request, so they cannot be
 * renumbered for the screen alone.
 */
const WAITING = 0;
const GRADED = 1;

/** The exams of a class that wait for the assistant, and those that are graded. */
export default function CheckExam({ route }: ScreenProps<'CheckExam'>) {
  const { traincampid } = route.params;
  const [type, setType] = useState(WAITING);
  const [count, setCount] = useState<Count>({});
  const word = useSearchWord();
  const list = usePagedList<Paper>({
    url: campApi.waitReadList,
    // The spread comes first, so the fields named here win over fields of the same name in `page`.
    // Without a search word an empty keyword is sent, not an absent one.
    params: page => ({ ...page, traincampid, is_read: type, keyword: word.keywords ?? '' }),
    of: [type, word.times],
    // An answer without `count` sets an empty object, so reading `count.no_read` for the labels
    // never meets undefined.
    onPage: (data: { count?: Count }) => setCount(data.count ?? {}),
  });
  const reload = word.refreshing(list.view.onRefresh);
  // Examines emits this with the paper's id once its grades are sent. Only the waiting tab drops
  // the row, because a graded paper still belongs under the other tab. `word.refreshing` returns a
  // function, hence the second pair of brackets that calls it at once.
  useAppEvent('changeCkExamDom', id => {
    if (type === WAITING) list.remove(id);
    word.refreshing(() => void list.update())();
  });

  const openTab = (next: number) => {
    setType(next);
    word.search();
  };
  const search = () => {
    Keyboard.dismiss();
    word.search();
  };
  // `type` is read when the row is pressed: a waiting paper opens for grading, a graded one for
  // viewing, both with the same two params.
  const open = ({ id }: Paper) => push(type === WAITING ? 'Examines' : 'ViewExamines', { id, traincampid });

  // The list is rendered from the start, the search field and tabs only once `hasStarted` is set.
  // `onRefresh` has to come after the spread, since it replaces the plain one in `list.view` with
  // the one that goes through the search word.
  return (
    <View style={styles.screen}>
      {list.view.hasStarted && (
        <>
          <SearchField
            hint="输入你想要查询的学友真实姓名"
            onChange={word.onChange}
            onSearch={search}
            style={styles.search}
          />
          <TabLine
            tabs={[
              { id: WAITING, label: `${wholeNumber(count.no_read)}条待批改` },
              { id: GRADED, label: `${wholeNumber(count.read)}条已批改` },
            ]}
            current={type}
            onChange={openTab}
            onAgain={reload}
          />
        </>
      )}
      <PagedList
        {...list.view}
        onRefresh={reload}
        isSeparator
        isshowempy
        emptymsg="暂无考试信息"
        renderItemView={paper => <PaperRow paper={paper} isGraded={type === GRADED} onPress={() => open(paper)} />}
      />
    </View>
  );
}

type RowProps = { paper: Paper; isGraded: boolean; onPress: () => void };

/**
 * A graded paper shows when it was graded and its score, a waiting one when it was handed in. A
 * score that is undefined, null or empty reads 0分.
 */
const PaperRow = ({ paper: { name, addtime, read_time, score }, isGraded, onPress }: RowProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="button"
  >
    <Text bold lines={1}>
      {name}
    </Text>
    <Text look="note">{isGraded ? `批改时间：${read_time ?? ''}` : `提交时间：${addtime ?? ''}`}</Text>
    {isGraded && (
      <Text look="small" color="honey">
        批改获得：{score || 0}分
      </Text>
    )}
  </Pressable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  search: { marginHorizontal: margin, marginVertical: scaleSize(16) },
  row: { gap: scaleSize(8), paddingHorizontal: margin, paddingVertical: scaleSize(26) },
  pressed: { opacity: 0.6 },
});
