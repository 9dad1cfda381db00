/*
 * Offers ways to a list of results or straight to a question. Typed words, earlier searches and
 * labels lead to `SearchList`, while a hot question opens its own page. Hot questions and labels
 * come from one request, and the history is kept in the `storeSearch` store.
 */
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { appStores } from '@/services/stores';
import { useRecord } from '@/services/useRecord';
import { SearchHome } from '@/shared/search/SearchHome';
import { useSearchHistory } from '@/shared/search/useSearchHistory';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';

import type { QuestionRow } from '@/shared/questions/QuesItem';

type Reply = { hot_asks?: QuestionRow[]; hot_labels?: string[] };

// Looking for a question: by a word, by what was searched before, by what others search
export default function QSearch() {
  const { storeSearch } = appStores;
  const history = useSearchHistory(storeSearch, storeSearch.searchVal);
  const { record, view } = useRecord<Reply>({ url: askApi.search });
  // Used both for the texts on screen and for finding the pressed question by its place. The two
  // uses must keep the same order and length, or a press opens the wrong question.
  const hot_asks = rowsOf(record?.hot_asks);
  // Words are searched with type 1; labels go to the same screen with type 2.
  const show = (content: string) => navigate('SearchList', { content, type: 1 });
  // Just typed words are added to the history. A press on an earlier search calls `show` directly,
  // as it is in the list already.
  const addHistory = (text: string) => {
    history.add(text);
    show(text);
  };
  // Loading ends with a record or with a failure. Without the second condition a failed request
  // would keep the page loading for good.
  return (
    <SearchScreen
      field={
        <SearchField
          hint="先搜搜看有没有想问的问题"
          onSearch={addHistory}
          onFrame={() => navigate('Search')}
          style={styles.field}
        />
      }
    >
      <SearchHome
        history={history.history}
        onHistory={show}
        onClear={history.clear}
        isLoading={!record && !view.hasFailed}
        hot={hot_asks.map(({ id, question }) => ({ key: id, text: question }))}
        onHot={place => push('QDetail', { id: hot_asks[place].id })}
        labels={rowsOf(record?.hot_labels)}
        onLabel={content => navigate('SearchList', { content, type: 2 })}
      />
    </SearchScreen>
  );
}

const styles = StyleSheet.create({ field: { flex: 1, marginLeft: scaleSize(16) } });
