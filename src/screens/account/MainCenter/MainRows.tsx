import { Pressable, StyleSheet, View } from 'react-native';

import { push } from '@/services/navigation';
import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { PersonRow } from '@/shared/people/PersonRow';
import { answererRole } from '@/shared/people/roles';
import { Icon } from '@/ui/Icon';
import { PhotoGrid } from '@/ui/PhotoGrid';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';

type Voice = { duration?: Id };

export function PostRow({ post }: { post: TopicRecord }) {
  const open = () => push('SocialDetail', { id: post.id, name: post.title });
  return (
    <Pressable style={styles.row} onPress={open} accessibilityRole="button">
      <Text lines={8}>{post.content}</Text>
      {!!post.photos?.length && (
        <View style={styles.photos}>
          <PhotoGrid photos={post.photos.map(photo => photo && pictureUrl(photo, 'homePhoto'))} width={WIDTH} />
        </View>
      )}
      <Counts
        counts={[
          [post.commentnums, '评论'],
          [post.likenums, '赞同'],
        ]}
      />
      {post.course ? (
        <Text look="note" color="honey" style={styles.course}>
          {post.course}
        </Text>
      ) : null}
    </Pressable>
  );
}

export type Question = {
  id: Id;
  title?: string;
  content?: string;
  is_professor?: Id;
  prof_reply?: { reply_head?: string; reply_name?: string; reply_type?: Id; content?: string; reply_voices?: Voice[] };
  is_zj?: Id;
  zj_reply?: { reply_head?: string; reply_name?: string; reply_desc?: string; content?: string };
  viewnums?: Id;
  commentnums?: Id;
  likenums?: Id;
};

export function QuestionRow({ question }: { question: Question }) {
  const { prof_reply = {}, zj_reply = {} } = question;
  return (
    <Pressable
      style={styles.row}
      onPress={() => push('QOldDetail', { id: question.id, name: question.title })}
      accessibilityRole="button"
    >
      <Text bold>{question.content}</Text>
      {isOne(question.is_professor) && (
        <View style={styles.reply}>
          <PersonRow person={{ head: prof_reply.reply_head, nickname: prof_reply.reply_name || '匿名' }} title="教授" />
          {same(prof_reply.reply_type, 0) && <Answer text={prof_reply.content || '暂无'} lines={3} />}
          {isOne(prof_reply.reply_type) && <VoiceChip voices={prof_reply.reply_voices} />}
        </View>
      )}
      {isOne(question.is_zj) && (
        <View style={styles.reply}>
          <PersonRow
            person={{ head: zj_reply.reply_head, nickname: zj_reply.reply_name || '匿名' }}
            title="助教"
            note={zj_reply.reply_desc}
          />
          <Answer text={zj_reply.content || '暂无'} lines={3} />
        </View>
      )}
      <Counts
        counts={[
          [question.viewnums, '阅读'],
          [question.commentnums, '评论'],
          [question.likenums, '赞同'],
        ]}
      />
    </Pressable>
  );
}

export type Answered = { id: Id; question?: string; answer_type?: Id; answer_voices?: Voice[]; answer?: string };
export type Teacher = { head?: string; usertype?: Id; name?: string; mem?: string };

/** A question that a teacher has answered. The teacher is the same for all rows. */
export function AnswerRow({ entry, teacher }: { entry: Answered; teacher: Teacher }) {
  const open = () => push('QDetail', { id: entry.id });
  return (
    <View style={styles.row}>
      <Pressable style={styles.question} onPress={open} accessibilityRole="button">
        <View style={styles.mark}>
          <Icon name="help-circle-outline" size={34} color={colors.orange} />
        </View>
        <Text bold style={styles.grow}>
          {entry.question}
        </Text>
      </Pressable>
      <View style={styles.reply}>
        <PersonRow
          person={{ head: teacher.head, nickname: teacher.name }}
          title={answererRole(teacher.usertype).title}
          note={teacher.mem}
        />
        <Pressable onPress={open} accessibilityRole="button">
          {isOne(entry.answer_type) && <VoiceChip voices={entry.answer_voices} />}
          {same(entry.answer_type, 0) && entry.answer ? <Answer text={entry.answer} lines={5} /> : null}
        </Pressable>
      </View>
    </View>
  );
}

const Answer = ({ text, lines }: { text: string; lines: number }) => (
  <Text look="small" color="soft" lines={lines} style={styles.answer}>
    {text}
  </Text>
);

const VoiceChip = ({ voices }: { voices?: Voice[] }) =>
  voices?.length ? (
    <View style={styles.voice}>
      <Icon name="volume-medium-outline" size={32} color={colors.brown} />
      <Text look="small" color="brown">{`${voices[0].duration}''`}</Text>
    </View>
  ) : null;

const Counts = ({ counts }: { counts: [number: Id | undefined, word: string][] }) => (
  <View style={styles.counts}>
    {counts.map(([number, word]) => (
      <Text key={word} look="note">
        {number || 0}
        {word}
      </Text>
    ))}
  </View>
);

const WIDTH = CONST.width - 2 * margin;

const styles = StyleSheet.create({
  row: { padding: margin, backgroundColor: colors.white },
  grow: { flex: 1 },
  photos: { marginTop: scaleSize(20) },
  course: { marginTop: scaleSize(8) },
  question: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(12) },
  // As high as a line, so that the sign stands beside the first one.
  mark: { height: scaleSize(42), justifyContent: 'center' },
  reply: {
    marginTop: scaleSize(20),
    padding: scaleSize(24),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  answer: { marginTop: scaleSize(16) },
  voice: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    marginTop: scaleSize(20),
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    backgroundColor: colors.cream,
  },
  counts: { flexDirection: 'row', gap: scaleSize(32), marginTop: scaleSize(16) },
});
