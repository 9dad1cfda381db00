/*
 * Lists questions requested with one fixed `type`, narrowed by a search word and by a chapter. The
 * word is kept by `useSearchWord` and the chapter in this component, and both reach the request
 * through `params`. Both ways of narrowing end in `word.search()`, whose `word.times` is what the
 * list is given as its `of`. The chapter sheet exists only once the categories have been read and
 * aren't empty.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { AskCourse } from './parts/AskCourse';
import { ASK_ROOM, AskSubmitButton } from '@/shared/questions/AskSubmitButton';
import { QuesItem, type QuestionRow } from '@/shared/questions/QuesItem';
import { useSearchWord } from '@/shared/search/useSearchWord';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { SearchField } from '@/ui/SearchField';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { CourseTree } from './parts/courseTree';

const HOTTEST = 2;

/** An id of 0 filters nothing. */
const chosen = (id: Id) => (Number(id) > 0 ? id : undefined);

// Hot questions, by word and chapter
export default function RecommandList() {
  const word = useSearchWord();
  // Both ids start at 0, which `chosen` turns into undefined, so the first request names no
  // chapter. With stid 12 and ptid 0, only stid gets a value.
  const [chapter, setChapter] = useState<{ stid: Id; ptid: Id }>({ stid: 0, ptid: 0 });
  const [courseShow, setCourseShow] = useState(false);
  // Turned on by a page that arrives and not turned off again here, so the ask button stays
  // through later searches.
  const [isload, setIsload] = useState(false);
  // Until the record is there, the empty default keeps the filter button disabled and the chapter
  // sheet out of the tree.
  const { record: categories = [] } = useRecord({
    url: askApi.categories,
    read: (data: { categories?: CourseTree }) => rowsOf(data.categories),
  });
  const list = usePagedList<QuestionRow>({
    url: askApi.listAsk,
    // The page's own fields are spread first, so the ones below win if a name occurs twice.
    params: page => ({
      ...page,
      type: HOTTEST,
      keywords: word.keywords,
      stid: chosen(chapter.stid),
      ptid: chosen(chapter.ptid),
    }),
    of: word.times,
    keepsRows: true,
    onPage: () => setIsload(true),
  });
  const insertSearch = () => {
    Keyboard.dismiss();
    word.search();
  };
  // The chapter alone changes `params` but not `of`, which follows the count of searches; hence
  // the search is also run here, although the word may be the same as before.
  const handleShowM = (stid: Id, ptid: Id) => {
    setCourseShow(false);
    setChapter({ stid, ptid });
    word.search();
  };
  return (
    <Screen title="热门">
      <SearchField
        hint="先搜搜看有没有想问的问题"
        onChange={word.onChange}
        onSearch={insertSearch}
        onFrame={() => navigate('Search')}
        style={styles.search}
      />
      <View style={styles.page}>
        <View style={styles.heading}>
          <Text look="heading">热门</Text>
          <SmallButton
            icon="filter-outline"
            title="章节筛选"
            disabled={!categories.length}
            onPress={() => setCourseShow(true)}
          />
        </View>
        <PagedList
          {...list.view}
          onRefresh={word.refreshing(list.view.onRefresh)}
          isshowempy
          emptymsg="暂无信息"
          contentStyle={styles.rows}
          renderItemView={item => <QuesItem item={item} handleDetail={() => push('QDetail', { id: item.id })} />}
        />
        {isload && <AskSubmitButton />}
      </View>
      {categories.length > 0 && (
        <AskCourse
          isShow={courseShow}
          categories={categories}
          hide={() => setCourseShow(false)}
          handleShowM={handleShowM}
        />
      )}
    </Screen>
  );
}

/**
 * The rows end with ASK_ROOM of padding, the room that goes with the ask button, so that the last
 * question can be scrolled clear of it.
 */
const styles = StyleSheet.create({
  search: { marginHorizontal: margin, marginBottom: scaleSize(20) },
  page: { flex: 1, backgroundColor: colors.ground },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: margin,
    marginVertical: scaleSize(20),
  },
  rows: { paddingBottom: ASK_ROOM },
});
