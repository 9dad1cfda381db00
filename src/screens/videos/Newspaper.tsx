/*
 * Shows the news as a paged list that can be narrowed by a search word and a label. Both are state
 * of the screen and feed the list's parameters, so changing either one asks for the list anew and
 * leaves the other as it was. The labels come from a request of their own and do not wait for the
 * news. The pages also say whether this person may manage articles; pinning or deleting one ends
 * in a refresh of the list.
 */
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, plainRows, textOf } from '@/base/text';
import { askApi, mediaApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { useRecord } from '@/services/useRecord';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { PagedList } from '@/ui/PagedList';
import { Pills } from '@/ui/Pills';
import { Screen } from '@/ui/Screen';
import { SearchField } from '@/ui/SearchField';
import { Text } from '@/ui/Text';
import { NewsItem, type NewsRow } from './parts/NewsItem';
import { useNewsOperations } from './parts/useNewsOperations';

import type { ApiReply } from '@/services/request';
import type { Id } from '@/services/routeTypes';

/** Labels of the news, among all that the academy has. */
const NEWS = 3;

// The morning news, by a word, by a label, or by both
export default function Newspaper() {
  // Held trimmed; empty means that no word narrows the list.
  const [keyword, setKeyword] = useState('');
  // Empty means that no label is chosen.
  const [label_name, setLabel] = useState('');
  // Stays false until a page grants it, so no row offers managing before the first answer.
  const [isOperator, setIsOperator] = useState(false);
  const list = usePagedList<NewsRow>({
    url: mediaApi.styudyNewsList,
    // An empty word is left out altogether, while the label is sent even when empty.
    params: page => ({ ...page, ...(keyword && { keyword }), label_name }),
    of: [keyword, label_name],
    // Runs with each page's data, so the latest page decides.
    onPage: data => setIsOperator(isOne((data as { is_operate?: Id }).is_operate)),
  });
  const { view: labels } = useRecord({
    url: askApi.labelList,
    params: { type: NEWS },
    // The labels stand at the top of the reply, not inside its data, hence the second argument.
    read: (_, reply: ApiReply & { list?: unknown }) => namesOf(reply.list),
  });
  const operations = useNewsOperations(() => void list.refresh());

  // Setting the state to the word it already holds changes nothing and would send no request, so a
  // repeated search refreshes by hand. After "茶", a search for " 茶 " is trimmed to the same word
  // and takes this way; a new word reloads through the changed parameters alone, without a second
  // request.
  const search = (text: string) => {
    Keyboard.dismiss();
    const word = text.trim();
    setKeyword(word);
    if (word === keyword) void list.refresh();
  };
  return (
    <Screen title="青禾早报">
      <PagedList
        {...list.view}
        isshowempy
        emptymsg="暂无图文信息"
        NoDateStyle={styles.none}
        listHeaderView={() => (
          <View style={styles.header}>
            <SearchField hint="看看有没有你感兴趣的内容" keyWord={keyword} onSearch={search} />
            <View style={styles.heading}>
              <Icon name="flame" size={32} color={colors.orange} />
              <Text look="heading">大家都再搜</Text>
            </View>
            <View style={labels.hasFailed && styles.retry}>
              <Loaded {...labels} waiting={<View style={styles.labels} />} small>
                {names => names.length > 0 && <Labels labels={names} chosen={label_name} onChoose={setLabel} />}
              </Loaded>
            </View>
          </View>
        )}
        renderItemView={(item, place) => (
          <NewsItem
            item={item}
            islast={place === list.rows.length - 1}
            handleEntrance={() => push('NewsDetail', { id: item.id })}
            handleOperate={isOperator ? () => operations.open(item.id) : undefined}
          />
        )}
      />
      {operations.sheet}
    </Screen>
  );
}

/** A label is its name; two of one name are the same. */
const namesOf = (labels: unknown) => [...new Set(plainRows(labels).flatMap(({ name }) => textOf(name) || []))];

/** So many are shown at first. */
const FEW = 8;

/**
 * `chosen` is empty when no label is taken, and `onChoose` gets the empty text when one is taken
 * off.
 */
type LabelsProps = { labels: string[]; chosen: string; onChoose: (name: string) => void };

/** One of them or none: a second press takes it off. */
function Labels({ labels, chosen, onChoose }: LabelsProps) {
  // True means folded: only the first eight are shown and the button offers more. Of nine labels
  // the ninth appears after a press; with eight there is no button. Folding only hides: a chosen
  // label beyond the eighth goes on narrowing the list. `aria-expanded` is therefore the opposite
  // of this value.
  const [isshow, setIsshow] = useState(true);
  return (
    <View>
      <Pills
        choices={labels.slice(0, isshow ? FEW : undefined).map(name => ({ value: name, label: name }))}
        isChosen={name => name === chosen}
        onPress={name => onChoose(name === chosen ? '' : name)}
      />
      {labels.length > FEW && (
        <Pressable
          style={styles.toggle}
          onPress={() => setIsshow(!isshow)}
          hitSlop={10}
          accessibilityRole="button"
          aria-expanded={!isshow}
        >
          <Text look="note">{isshow ? '展开' : '收起'}</Text>
          <Icon name={isshow ? 'chevron-down' : 'chevron-up'} size={24} color={colors.muted} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `retry` aligns to the start because a column stretches its children by default, which would draw
 * the failed state across the whole width.
 */
const styles = StyleSheet.create({
  // The room of the usual few, so that the news below stay where they are.
  labels: { height: scaleSize(202) },
  header: { gap: scaleSize(20), paddingTop: scaleSize(16), paddingBottom: scaleSize(12), paddingHorizontal: margin },
  heading: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10), marginTop: scaleSize(8) },
  retry: { alignItems: 'flex-start' },
  none: { height: scaleSize(600) },
  toggle: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', paddingTop: scaleSize(12) },
});
