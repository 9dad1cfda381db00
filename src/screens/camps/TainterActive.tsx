/*
 * Lists what the learners of a class have sent, in two tabs that each have a waiting and an
 * answered queue. Tab and queue together decide which address is asked, with what parameters, and
 * which screen a card opens. The pages also bring the counts for the two pills. When an answer is
 * announced through `changeRaDom`, the list drops that letter where it no longer belongs and asks
 * for an update.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { campApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { push } from '@/services/navigation';
import { usePagedList } from '@/services/usePagedList';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card } from '@/ui/Card';
import { PagedList } from '@/ui/PagedList';
import { Pills } from '@/ui/Pills';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';

import type { Id, ScreenProps } from '@/services/routeTypes';

const QUESTIONS = 0;
const NOTES = 1;
const TABS = [
  { id: QUESTIONS, label: '问题反馈' },
  { id: NOTES, label: '学习心得' },
];

/**
 * Sent as they are in `is_reply`, so these two values are part of the request and not free to
 * change.
 */
const WAITING = 0;
const REPLIED = 1;

type Count = { no_reply?: Id; reply?: Id };

/** Questions have a `name` and a `question`, notes a `nickname` and a `content`. */
type Letter = {
  id: Id;
  head?: string;
  add_time?: string;
  name?: string;
  question?: string;
  nickname?: string;
  content?: string;
};

/** What the learners of a class ask and write: the assistant answers it here. */
export default function TainterActive({ route }: ScreenProps<'TainterActive'>) {
  const { traincampid } = route.params;
  const [type, setType] = useState(QUESTIONS);
  const [subtype, setSubtype] = useState(WAITING);
  // Kept by tab id, so that one tab never shows the figures of the other, and a tab seen before
  // has its last figures at once.
  const [counts, setCounts] = useState<Record<number, Count>>({});
  const { view, remove, update } = usePagedList<Letter>({
    url: type === QUESTIONS ? campApi.reply_feedback_list : campApi.replyGainedList,
    params: page => ({ ...page, traincampid, is_reply: subtype }),
    of: [type, subtype],
    // An answer without `count` is stored as an empty object. The tab then counts as known, and
    // its pills leave the '…' behind.
    onPage: ({ count }: { count?: Count }) => setCounts(all => ({ ...all, [type]: count ?? {} })),
  });
  useAppEvent('changeRaDom', ({ id, isNote }) => {
    // Removed only from the waiting queue, as an answered letter stays in the other. The kind has
    // to match too: a question and a note could carry the same id, and the wrong row would go.
    if (subtype === WAITING && isNote === (type === NOTES)) remove(id);
    // Runs for the other tab's letters as well, and in both queues.
    void update();
  });

  const count = counts[type];
  /** Until it is known there is no figure: 0 would say that nobody waits. */
  const howMany = (field: keyof Count) => (count ? wholeNumber(count[field]) : '…');
  const open = ({ id }: Letter) => {
    // Notes have one screen for both queues, whereas questions have one for each.
    if (type === NOTES) push('TipsDetail', { id });
    else push(subtype === WAITING ? 'WaitfbDetail' : 'fbDetail', { id });
  };

  return (
    <View style={styles.screen}>
      <TabLine tabs={TABS} current={type} onChange={setType} onAgain={view.onRefresh} />
      <Pills
        choices={[
          { value: WAITING, label: `待回复(${howMany('no_reply')})` },
          { value: REPLIED, label: `已回复(${howMany('reply')})` },
        ]}
        isChosen={value => value === subtype}
        onPress={value => (value === subtype ? view.onRefresh() : setSubtype(value))}
        style={styles.queues}
      />
      <PagedList
        {...view}
        isSeparator
        isshowempy
        emptymsg="暂无信息"
        renderItemView={letter => <LetterCard letter={letter} onPress={() => open(letter)} />}
      />
    </View>
  );
}

/**
 * Draws both kinds of letter by falling back from a question's fields to a note's. `??` passes
 * over missing values alone, so an empty `question` stays empty.
 */
const LetterCard = ({ letter, onPress }: { letter: Letter; onPress: () => void }) => (
  <Card onPress={onPress} style={styles.card}>
    <PersonRow person={{ head: letter.head, nickname: letter.name ?? letter.nickname }} size={72}>
      <Text look="note">{letter.add_time}</Text>
    </PersonRow>
    <Text>{letter.question ?? letter.content}</Text>
  </Card>
);

/**
 * `card` takes away the side margin and the round corners, so the letters run from edge to edge as
 * rows of a list.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.white },
  queues: { paddingHorizontal: margin, paddingVertical: scaleSize(20) },
  card: { gap: scaleSize(16), marginHorizontal: 0, paddingHorizontal: margin, borderRadius: 0 },
});
