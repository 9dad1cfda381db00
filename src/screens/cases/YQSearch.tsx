/*
 * Offers several ways into the case search. A word typed into the field is added to the history
 * and then opens the results, while a tapped history entry, hot search or keyword opens them
 * directly. Labels lead to `YianLabelList` instead. Keywords, hot searches and labels arrive in
 * one reply.
 */
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { appStores } from '@/services/stores';
import { useRecord } from '@/services/useRecord';
import { Chips, SearchHome, Section } from '@/shared/search/SearchHome';
import { useSearchHistory } from '@/shared/search/useSearchHistory';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';

type Reply = { keywords?: string[]; hotSearchList?: string[]; labels?: string[] };

const LONGEST = 8;

// Looking for a case: by a word, by what was searched before, by what others search
export default function CaseSearch() {
  const { storeYaSearch } = appStores;
  const history = useSearchHistory(storeYaSearch, storeYaSearch.searchYaVal);
  const { record = {}, view } = useRecord<Reply>({ url: askApi.hotLabel, params: { type: 1 } });
  // Names and values are paired by position, so both lists must keep the same order. Before the
  // reply all three values are undefined, and `length` and `map` are called on the results
  // unchecked, which is why they pass through `rowsOf`.
  const [keywords, hotSearchList, labels] = [record.keywords, record.hotSearchList, record.labels].map(rowsOf);
  // `type: 1` makes the result screen search by word and not by label.
  const show = (content: string) => navigate('YASearchList', { content, type: 1 });
  const addHistory = (text: string) => {
    history.add(text);
    show(text);
  };
  // `isLoading` ends with a record or with a failure, so a failed request does not leave it on.
  // Hot searches are keyed by place: repeated words still get different keys, and `onHot` finds
  // the text by that place.
  return (
    <SearchScreen field={<SearchField hint="看看有没有你感兴趣的医案" onSearch={addHistory} style={styles.field} />}>
      <SearchHome
        history={history.history}
        onHistory={show}
        onClear={history.clear}
        isLoading={!view.record && !view.hasFailed}
        hot={hotSearchList.map((text, place) => ({ key: place, text }))}
        onHot={place => show(hotSearchList[place])}
        labels={labels}
        onLabel={content => push('YianLabelList', { content, type: 2 })}
        longest={LONGEST}
      >
        {keywords.length > 0 && (
          <Section title="关键词搜索">
            <Chips texts={keywords} onPress={show} longest={LONGEST} />
          </Section>
        )}
      </SearchHome>
    </SearchScreen>
  );
}

const styles = StyleSheet.create({ field: { flex: 1, marginLeft: scaleSize(16) } });
