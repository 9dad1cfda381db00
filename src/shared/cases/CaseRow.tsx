import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf, same } from '@/base/text';
import { navigate, push } from '@/services/navigation';
import { gate } from '@/services/request';
import { bareLabel } from '@/shared/labels/labels';
import { PersonRow } from '@/shared/people/PersonRow';
import { qaStaff } from '@/shared/people/roles';
import { Chips } from '@/shared/search/SearchHome';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** A case from practice, to be thought through; its answer follows later as a post of its own. */
export type YianTopic = {
  id: Id;
  head?: string;
  nickname?: string;
  time?: string;
  title?: string;
  content?: string;
  /** Whether the answer is out, and where. */
  is_answer?: Id;
  ask_answer_id?: Id;
  labels?: string[];
  viewnums?: Id;
  commentnums?: Id;
  likenums?: Id;
};

/** Less room than this at the end of a title, up to the edge of the screen, and its tag goes below. */
const ROOM = 120;

/** The title of a case, and behind its last word whether the answer is out. */
export const CaseTitle = ({ topic: { title, is_answer } }: { topic: YianTopic }) => {
  const waits = same(is_answer, 0);
  return (
    <Text look="heading">
      {title}
      {'  '}
      <View style={styles.place}>
        <View style={[styles.state, waits && styles.waits]}>
          <Text look="tiny" color={waits ? 'muted' : 'honey'}>
            {waits ? '答案未公布' : '答案已公布'}
          </Text>
        </View>
      </View>
    </Text>
  );
};

type Props = {
  topic: YianTopic;
  /** The viewer's `user_type`. */
  viewer?: Id;
  /** Shows the answer. */
  onAnswer: (id: Id) => void;
  /** Reads the list anew when an answer has been added. */
  refresh: () => void;
  onLabel?: (label: string) => void;
  onOpen?: () => void;
  /** All cases of the list are one author's. */
  isOwn?: boolean;
};

/** A case in a list. */
export function CaseRow({ topic, viewer, onAnswer, refresh, isOwn = false, ...props }: Props) {
  const { id, title, content, is_answer, ask_answer_id } = topic;
  const labels = rowsOf(topic.labels).filter(Boolean);
  const onOpen = props.onOpen ?? (() => navigate('YaDetail', { id }));
  const onLabel = props.onLabel ?? (label => push('YianLabelList', { content: label, type: 2 }));
  const addAnswer = () => navigate('Publishtopic', isOwn ? { askId: id, refresh } : { askId: id, title, refresh });
  return (
    <View style={styles.row}>
      {!isOwn && (
        <PersonRow person={topic} size={72} title="助教">
          <Text look="tiny">{topic.time}</Text>
        </PersonRow>
      )}
      <Pressable style={styles.text} onPress={onOpen} accessibilityRole="link">
        <CaseTitle topic={topic} />
        {isOwn && <Text look="tiny">{topic.time}</Text>}
        {content ? (
          <Text color="soft" lines={isOwn ? 6 : 5}>
            {content}
          </Text>
        ) : null}
      </Pressable>
      {labels.length > 0 && <Chips texts={labels} toLabel={label => `#${bareLabel(label)}`} onPress={onLabel} />}
      <View style={styles.foot}>
        <Text look="note" lines={1} style={styles.counts}>
          {`${topic.viewnums ?? 0}阅读   ${topic.commentnums ?? 0}评论   ${topic.likenums ?? 0}赞同`}
        </Text>
        {qaStaff(viewer).writesCases && same(is_answer, 0) && (
          <SmallButton title="添加答案" onPress={() => gate(addAnswer)} />
        )}
        {isOne(is_answer) && ask_answer_id && !same(ask_answer_id, 0) ? (
          <SmallButton title="查看答案" look="main" onPress={() => onAnswer(ask_answer_id)} />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { gap: scaleSize(20), padding: margin, backgroundColor: colors.white },
  text: { gap: scaleSize(20) },
  place: { minWidth: ROOM - 2 * margin, alignItems: 'flex-start' },
  state: { paddingHorizontal: scaleSize(12), borderRadius: corner.round, backgroundColor: colors.cream },
  waits: { backgroundColor: colors.sand },
  foot: { minHeight: scaleSize(56), flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  counts: { flex: 1 },
});
