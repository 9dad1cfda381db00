/*
 * Shows questions in one of two ways, picked from the route's `type`: those found by a word, with
 * a search field on top, or those that carry a label, with tabs for the order. Each way is a
 * component with its own paged list and its own reason to read anew: the count of searches for a
 * word, the current tab for a label. Both hand their list to `Questions`, which draws the rows and
 * opens the detail page of the one that is pressed.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same, textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { appStores } from '@/services/stores';
import { usePagedList } from '@/services/usePagedList';
import { ASK_ROOM, AskSubmitButton } from '@/shared/questions/AskSubmitButton';
import { QuesItem, type QuestionRow } from '@/shared/questions/QuesItem';
import { useSearchWord } from '@/shared/search/useSearchWord';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';
import { TabLine } from '@/ui/TabLine';

import type { ScreenProps } from '@/services/routeTypes';

/** What the route's own `type` says: questions with a word, or those with a label. */
const BY_WORD = 1;

/**
 * These ids belong to the tabs and differ from what is sent: tab 1 requests NEWEST, which is 0,
 * and tab 2 requests HOTTEST, which is 2.
 */
const ORDERS = [
  { id: 1, label: '最新' },
  { id: 2, label: '最热' },
];
/** The request's `type` for each order. */
const HOTTEST = 2;
const NEWEST = 0;

// Questions found by a word, or all that carry a label
export default function SearchList({ route }: ScreenProps<'SearchList'>) {
  // The route may come without params, so both values are read in a way that allows for their
  // absence.
  const { type } = route.params ?? {};
  const content = textOf(route.params?.content);
  // A `type` that is missing or 0 counts as BY_WORD. The two ways are separate components because
  // each calls hooks of its own, which must not depend on a condition.
  return same(type || BY_WORD, BY_WORD) ? <ByWord content={content} /> : <ByLabel content={content} />;
}

const openQuestion = ({ id }: QuestionRow) => push('QDetail', { id });

/**
 * The route's word is given both to `useSearchWord` and to the field, so the first request and the
 * text on show start out alike.
 */
function ByWord({ content }: { content: string }) {
  const word = useSearchWord(content);
  const [isload, setIsload] = useState(false);
  const list = usePagedList<QuestionRow>({
    url: askApi.listAsk,
    params: page => ({ ...page, keywords: word.keywords }),
    of: word.times,
    keepsRows: true,
    waitsWhenRefused: true,
    onPage: () => setIsload(true),
  });
  // The text goes to the search store, while the request takes its word from `word.keywords`,
  // which `onChange` keeps up to date. Changing only the store would not alter what is requested.
  const insertSearch = (text: string) => {
    Keyboard.dismiss();
    appStores.storeSearch.changeVal(text);
    word.search();
  };
  return (
    <SearchScreen
      field={
        <SearchField
          hint="先搜搜看有没有想问的问题"
          keyWord={content}
          onChange={word.onChange}
          onSearch={insertSearch}
          onFrame={Keyboard.dismiss}
          style={styles.field}
        />
      }
    >
      <Questions list={list} onRefresh={word.refreshing(list.view.onRefresh)} />
      {isload && <AskSubmitButton />}
    </SearchScreen>
  );
}

function ByLabel({ content }: { content: string }) {
  // Starts at the tab for the newest questions. As this is also the list's `of`, changing the tab
  // changes which list is asked for.
  const [titleId, setTitleId] = useState(1);
  const list = usePagedList<QuestionRow>({
    url: askApi.listAsk,
    // The label is sent without the "#" that the title puts before it.
    params: page => ({ ...page, label: content, type: titleId === 2 ? HOTTEST : NEWEST }),
    of: titleId,
    keepsRows: true,
    waitsWhenRefused: true,
  });
  return (
    <Screen title={`#${content}`}>
      <TabLine
        tabs={ORDERS}
        current={titleId}
        onChange={setTitleId}
        // The order that is shown already is read anew.
        onAgain={() => void list.refresh()}
      />
      <Questions list={list} />
    </Screen>
  );
}

type QuestionsProps = { list: ReturnType<typeof usePagedList<QuestionRow>>; onRefresh?: () => void };

/**
 * The default for `onRefresh` reads `list` from the same pattern, so `list` has to stay before it.
 * A search by word passes its wrapped refresh; a label leaves the list's own in place.
 */
const Questions = ({ list, onRefresh = list.view.onRefresh }: QuestionsProps) => (
  <View style={styles.list}>
    <PagedList
      {...list.view}
      onRefresh={onRefresh}
      isshowempy
      emptymsg="暂无信息"
      contentStyle={styles.rows}
      renderItemView={item => <QuesItem item={item} handleDetail={() => openQuestion(item)} />}
    />
  </View>
);

const styles = StyleSheet.create({
  field: { flex: 1, marginLeft: scaleSize(16) },
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { paddingTop: scaleSize(24), paddingBottom: ASK_ROOM },
});
