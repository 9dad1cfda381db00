/*
 * Picks the choices to show from the feed's current tab, and draws nothing for a tab that has
 * none. No state is kept here: the marked entry is read from `feed.choice`, and a press hands just
 * the one changed field to `feed.choose`.
 */
import { StyleSheet, View } from 'react-native';

import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { ChoiceLine } from '@/ui/ChoiceLine';
import { ALL, AUDIT, COMMENTS_REFUSED, COMMENTS_WAITING, MINE, POSTS_REFUSED, POSTS_WAITING } from './lists';

import type { Feed } from './useFeed';

/**
 * The ids are values of `typetab`, not places in the line: the first entry has the id 2.
 */
const ORDERS = [
  { id: 2, label: '最新' },
  { id: 1, label: '最热' },
];
const OWN = [
  { id: 1, label: '我的发布' },
  { id: 2, label: '我的收藏' },
];

type Props = {
  feed: Feed;
  /** All posts can be put in an order. */
  ordered?: boolean;
};

/** What can be chosen below a feed's tab. */
export function FeedChoices({ feed, ordered = false }: Props) {
  const { choice, choose, counts } = feed;
  const { vtype, typetab, mytypetab, atypetab } = choice;
  // Without `ordered` the first tab runs on to the check for `AUDIT` and gets nothing.
  if (vtype === ALL && ordered) {
    return <ChoiceLine choices={ORDERS} current={typetab} onChange={id => choose({ typetab: id })} />;
  }
  if (vtype === MINE) {
    return <ChoiceLine choices={OWN} current={mytypetab} onChange={id => choose({ mytypetab: id })} />;
  }
  if (vtype !== AUDIT) return null;
  // A count of 3 gives 内容待审核(3).
  const queue = (id: number, name: string, count: unknown) => ({ id, label: `${name}(${wholeNumber(count)})` });
  const queues = [
    [queue(POSTS_WAITING, '内容待审核', counts.adopt_cn), queue(POSTS_REFUSED, '内容审核不通过', counts.refuse_cn)],
    [
      queue(COMMENTS_WAITING, '评论待审核', counts.comment_adopt_cn),
      queue(COMMENTS_REFUSED, '评论审核不通过', counts.comment_refuse_cn),
    ],
  ];
  // Both lines get the same `atypetab`, so choosing in one of them also unmarks the entry of the
  // other.
  return queues.map((line, place) => (
    <View key={place} style={place > 0 && styles.close}>
      <ChoiceLine choices={line} current={atypetab} onChange={id => choose({ atypetab: id })} />
    </View>
  ));
}

const styles = StyleSheet.create({ close: { marginTop: -scaleSize(24) } });
