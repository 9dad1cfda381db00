/*
 * Lets the reader browse key points by category, chapter and search word. `CourseList` loads the
 * categories and hands them to `KeyPoints`, which keeps the choice and a paged list of questions.
 * Tabs, chapter picker and search field all end in `word.search()`, and the list gets `word.times`
 * as the mark of the query it belongs to. The number in the list's header comes with the pages of
 * the list, not with the categories.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { QuesItem, type QuestionRow } from '@/shared/questions/QuesItem';
import { useSearchWord } from '@/shared/search/useSearchWord';
import { CampNoData } from '@/ui/CampNoData';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { SearchField } from '@/ui/SearchField';
import { SideTabs } from '@/ui/SideTabs';
import { Span, Text } from '@/ui/Text';
import { OptionPicker } from '@/ui/WheelSheet';

import type { Id } from '@/services/routeTypes';

/**
 * Two levels: the id of a category is sent as `ptid`, that of one of its children as `stid`.
 */
type KeyPointCategory = { id: Id; name?: string; app_img_path?: string; children?: { id: Id; name?: string }[] };

/** What matters most in each course, as questions. */
export function CourseList() {
  const { view } = useRecord<{ categories?: KeyPointCategory[] }>({ url: askApi.categories });
  return (
    <Loaded {...view}>
      {({ categories = [] }) =>
        categories.length ? <KeyPoints categories={categories} /> : <CampNoData nodatastyle={styles.empty} />
      }
    </Loaded>
  );
}

/**
 * Expects at least one category, which `CourseList` makes sure of by showing its empty notice
 * otherwise.
 */
function KeyPoints({ categories }: { categories: KeyPointCategory[] }) {
  // `ptid` stays undefined until a tab is pressed, which means the first category. An `stid` of 0
  // means the whole category, without a chapter.
  const [{ ptid, stid }, setChosen] = useState<{ ptid?: Id; stid: Id }>({ stid: 0 });
  const word = useSearchWord();
  // The former `ptid` is put first and overwritten if the choice brings its own. With category 3
  // open, choosing chapter 12 passes just `stid` and gives 3 and 12; pressing tab 4 passes both
  // and gives 4 and 0, so a chapter is not carried into a category it doesn't belong to. The
  // search follows because the list's `of` is made of `word.times` alone, not of the chosen ids.
  const choose = (chosen: { ptid?: Id; stid: Id }) => {
    setChosen({ ptid, ...chosen });
    word.search();
  };
  // Falls back to the first category when none was chosen or the chosen one is not in the list.
  // `same` is used since an id may be a number or a text.
  const current = categories.find(({ id }) => same(id, ptid)) ?? categories[0];
  const [visible, setVisible] = useState(false);
  const [courseCn, setCourseCn] = useState<Id>(0);
  const list = usePagedList<QuestionRow>({
    url: askApi.listAsk,
    // The category is sent by `current`, not by `ptid`, so that the first request has one too. A
    // chapter of 0 is sent as undefined; `Number` lets a text such as '12' pass the comparison.
    params: page => ({
      ...page,
      ptid: current?.id,
      type: 0,
      keywords: word.keywords,
      stid: Number(stid) > 0 ? stid : undefined,
    }),
    of: word.times,
    paused: !current,
    keepsRows: true,
    waitsWhenRefused: true,
    // The total stands beside the rows in the answer, outside the row type, hence the cast. An
    // answer without it shows 0.
    onPage: data => setCourseCn((data as { count?: Id }).count ?? 0),
  });
  // A category without chapters gets a single option with its own name and the id 0. This keeps
  // the picker from being empty, and its value matches the initial `stid`.
  const chapters = current?.children?.length ? current.children : [{ id: 0, name: current?.name }];
  // The rows are removed before the new search begins, so that hits for the former word don't
  // stand under the new one. `choose` leaves them in place.
  const insertSearch = () => {
    list.change(() => []);
    word.search();
  };
  // Refreshing goes through `word.refreshing`, which wraps the list's own handler. The total is
  // hidden while the list has an error, because `courseCn` would still hold the number of an
  // earlier page. The picker writes to `stid` alone, and the tabs reset it.
  return (
    <>
      <SearchField
        hint="先搜搜看有没有想问的问题"
        onChange={word.onChange}
        onSearch={insertSearch}
        style={styles.search}
      />
      <View style={styles.columns}>
        {categories.length > 0 && (
          <SideTabs
            tabs={categories}
            current={current?.id}
            onPress={({ id }) => choose({ ptid: id, stid: 0 })}
            ground="ground"
          />
        )}
        <View style={styles.list}>
          <PagedList
            {...list.view}
            firstRowAt={0}
            onRefresh={word.refreshing(list.view.onRefresh)}
            isshowempy
            emptymsg="暂无信息"
            contentStyle={styles.rows}
            listHeaderView={() => (
              <View style={styles.head}>
                {current?.app_img_path ? (
                  <Image source={current.app_img_path} style={styles.picture} contentFit="contain" transition={150} />
                ) : null}
                <View style={styles.line}>
                  <Text look="small">
                    {!list.view.error && (
                      <>
                        共<Span color="honey">{courseCn}</Span>个学习重点
                      </>
                    )}
                  </Text>
                  <Pressable style={styles.chapters} onPress={() => setVisible(true)} accessibilityRole="button">
                    <Icon name="filter-outline" size={28} />
                    <Text look="note" color="ink">
                      章节查询
                    </Text>
                  </Pressable>
                </View>
              </View>
            )}
            renderItemView={item => (
              <QuesItem
                item={item}
                handleDetail={() => navigate('QDetail', { id: item.id })}
                onAnswer={() => push('QDetail', { id: item.id })}
              />
            )}
          />
        </View>
      </View>
      <OptionPicker
        title="章节选择"
        isShow={visible}
        onClose={() => setVisible(false)}
        options={chapters.map(({ id, name }) => ({ value: id, label: name ?? '' }))}
        value={stid}
        onChoose={({ value }) => choose({ stid: value })}
      />
    </>
  );
}

/**
 * The columns and the list both need `flex: 1` to fill the height left below the search field.
 */
const styles = StyleSheet.create({
  empty: { paddingTop: scaleSize(200) },
  search: { marginVertical: scaleSize(16), marginHorizontal: scaleSize(24), backgroundColor: colors.white },
  columns: { flex: 1, flexDirection: 'row' },
  list: { flex: 1 },
  rows: { paddingBottom: scaleSize(180) },
  head: { gap: scaleSize(16), paddingVertical: scaleSize(24), paddingHorizontal: margin },
  picture: { height: scaleSize(124), borderRadius: scaleSize(8) },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  chapters: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(8),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(18),
    borderRadius: corner.round,
    backgroundColor: colors.white,
  },
});
