/*
 * Starts a video search from a typed word, an earlier search or a popular video. A typed word is
 * stored and then shown on the results screen; an earlier one goes there directly; a popular video
 * opens at once. The history lives in storage, and the state here is a copy that is renewed
 * whenever the screen comes to the front.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useIsFocused } from '@react-navigation/native';

import { scaleSize } from '@/base/scale';
import { plainRows, textOf } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { SearchHome, Section } from '@/shared/search/SearchHome';
import { Loaded } from '@/ui/Loaded';
import { SearchField } from '@/ui/SearchField';
import { SearchScreen } from '@/ui/SearchScreen';
import { forgetSearches, storedSearches, storeSearch } from './parts/storedSearches';

import type { ApiReply } from '@/services/request';
import type { ShortVideo } from './parts/records';

const show = (val: string) => navigate('SearchResult', { val });

// Looking for a short video: by a word, by what was searched before, by what many watch
export default function Search() {
  const [searchHistory, setSearchHistory] = useState<string[]>([]);
  // The empty default keeps the list usable before the answer and after a failure. `view` tells
  // those two cases apart.
  const { record: hot_video = [], view } = useRecord({
    url: mediaApi.getHotVideo,
    read: (_, reply: ApiReply & { list?: ShortVideo[] }) => plainRows(reply.list) as ShortVideo[],
  });
  // The results have a search field, too.
  const isInFront = useIsFocused();
  // This screen can stay mounted beneath the results, where more words get stored. Reading on
  // mount alone would leave the history out of date on return.
  useEffect(() => {
    if (isInFront) void storedSearches().then(setSearchHistory);
  }, [isInFront]);

  // The results open without waiting for the storage; the history follows when the write yields
  // the new list.
  const insertSearch = (text: string) => {
    void storeSearch(text).then(setSearchHistory);
    show(text);
  };
  // The list on screen empties at once, not after the storage has been cleared.
  const clear = () => {
    void forgetSearches();
    setSearchHistory([]);
  };
  // Loading means neither an answer nor a failure so far. After a failure the popular section is
  // drawn here instead, with `Loaded` showing that state.
  return (
    <SearchScreen field={<SearchField hint="搜一下你想找的视频" onSearch={insertSearch} style={styles.field} />}>
      <SearchHome
        history={searchHistory}
        longest={Infinity}
        onHistory={show}
        onClear={clear}
        isLoading={!view.record && !view.hasFailed}
        hot={hot_video.map(({ id, name }) => ({ key: id, text: textOf(name) }))}
        isRanking
        onHot={place => push('VideoInfo', { id: hot_video[place].id, page: 2 })}
      >
        {view.hasFailed && (
          <Section title="热门">
            <View style={styles.retry}>
              <Loaded {...view} small>
                {null}
              </Loaded>
            </View>
          </Section>
        )}
      </SearchHome>
    </SearchScreen>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, marginLeft: scaleSize(16) },
  retry: { alignItems: 'flex-start' },
});
