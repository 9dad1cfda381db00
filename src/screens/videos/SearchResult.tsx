/*
 * Lists the videos found for a word and lets the next word be searched in place. The word from the
 * route fills the field and starts `useSearchWord`, which supplies both the keyword of the request
 * and the value that marks a new search. Rows are corrected in place when a video's figures change
 * elsewhere, so the list need not be read again.
 */
import { Keyboard, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { gateOpenId } from '@/services/request';
import { usePagedList } from '@/services/usePagedList';
import { useSearchWord } from '@/shared/search/useSearchWord';
import { PagedList } from '@/ui/PagedList';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';
import { storeSearch } from './parts/storedSearches';
import { VItem } from './parts/VItem';

import type { ScreenProps } from '@/services/routeTypes';
import type { ShortVideo } from './parts/records';

// Short videos found by a word, and the next word
export default function SearchResult({ route }: ScreenProps<'SearchResult'>) {
  // The parameters may be missing; `textOf` stands between them and the field.
  const val = textOf(route.params?.val);
  const word = useSearchWord(val, { asTyped: true });
  const { view, patch } = usePagedList<ShortVideo>({
    url: mediaApi.indexVideoList,
    // The keyword goes into the request, but the list belongs to `word.times`, not to the word
    // itself.
    params: page => ({ ...page, keyword: word.keywords }),
    of: word.times,
  });
  // The id finds the row; whatever else the event carries is laid over it.
  useAppEvent('changeShortVideo', ({ id, ...figures }) => patch(id, figures));
  // The submitted text goes to the history only. `word.search` gets no argument, so the field must
  // also pass its typing to `word.onChange`. Storing is not awaited and does not hold up the
  // search.
  const insertSearch = (text: string) => {
    Keyboard.dismiss();
    void storeSearch(text);
    word.search();
  };
  // The video opens from the callback given to `gateOpenId`, so that gate decides whether it
  // opens.
  const handleDetail = ({ id }: ShortVideo) => gateOpenId(() => push('Video', { id, page: 2 }));
  return (
    <SearchScreen
      field={
        <SearchField
          hint="搜一下你想找的视频"
          keyWord={val}
          onChange={word.onChange}
          onSearch={insertSearch}
          style={styles.field}
        />
      }
    >
      <View style={styles.list}>
        <PagedList
          {...view}
          onRefresh={word.refreshing(view.onRefresh)}
          isshowempy
          emptymsg="没有搜索到内容，换个词试试吧"
          endmsg="没有更多数据了"
          contentStyle={styles.cards}
          renderItemView={video => <VItem video={video} onPress={() => handleDetail(video)} />}
        />
      </View>
    </SearchScreen>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, marginLeft: scaleSize(16) },
  list: { flex: 1, backgroundColor: colors.ground },
  cards: { paddingBottom: scaleSize(32) },
});
