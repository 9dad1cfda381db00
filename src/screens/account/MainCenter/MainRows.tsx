import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { push } from '@/services/navigation';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { resolveImageUrl, withProcessSuffix } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

type Voice = { duration?: Id };

export type Post = {
  id: Id;
  title?: string;
  content?: string;
  photos?: string[];
  commentnums?: Id;
  likenums?: Id;
  course?: string;
};

export const PostRow = ({ post }: { post: Post }) => (
  <Pressable
    style={styles.row}
    onPress={() => push('SocialDetail', { id: post.id, name: post.title })}
    accessibilityRole="button"
  >
    <Text style={styles.text} numberOfLines={8}>
      {post.content}
    </Text>
    {!!post.photos?.length && (
      <View style={styles.photos}>
        {post.photos.map((photo, i) => (
          <Image
            key={i}
            source={photo ? withProcessSuffix(resolveImageUrl(photo), 'homePhoto') : undefined}
            style={styles.photo}
            recyclingKey={photo}
          />
        ))}
      </View>
    )}
    <Counts
      counts={[
        [post.commentnums, '评论'],
        [post.likenums, '赞同'],
      ]}
    />
    {post.course ? <Text style={styles.course}>{post.course}</Text> : null}
  </Pressable>
);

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
      <Text style={[styles.text, styles.bold]}>{question.content}</Text>
      {isOne(question.is_professor) && (
        <View style={styles.reply}>
          <Answerer head={prof_reply.reply_head} badge="教授" name={prof_reply.reply_name || '匿名'} />
          {same(prof_reply.reply_type, 0) && <Answer text={prof_reply.content || '暂无'} lines={3} />}
          {isOne(prof_reply.reply_type) && <VoiceChip voices={prof_reply.reply_voices} />}
        </View>
      )}
      {isOne(question.is_zj) && (
        <View style={styles.reply}>
          <Answerer
            head={zj_reply.reply_head}
            badge="助教"
            name={zj_reply.reply_name || '匿名'}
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
          <Icon name="help-circle-outline" size={34} color={CONST.global.basicStandarColor} />
        </View>
        <Text style={[styles.text, styles.bold, styles.grow]}>{entry.question}</Text>
      </Pressable>
      <View style={styles.reply}>
        <Answerer
          head={teacher.head}
          badge={isOne(teacher.usertype) ? '助教' : '教授'}
          name={teacher.name}
          note={teacher.mem}
        />
        <Pressable onPress={open}>
          {isOne(entry.answer_type) && <VoiceChip voices={entry.answer_voices} />}
          {same(entry.answer_type, 0) && entry.answer ? <Answer text={entry.answer} lines={5} /> : null}
        </Pressable>
      </View>
    </View>
  );
}

const Answerer = ({ head, badge, name, note }: { head?: string; badge: string; name?: string; note?: string }) => (
  <View style={styles.answerer}>
    <View>
      <Image source={head && resolveImageUrl(head)} style={styles.head} />
      <Text style={styles.badge}>{badge}</Text>
    </View>
    <View style={styles.grow}>
      <Text style={styles.name} numberOfLines={1}>
        {name}
      </Text>
      {note ? (
        <Text style={styles.note} numberOfLines={1}>
          {note}
        </Text>
      ) : null}
    </View>
  </View>
);

const Answer = ({ text, lines }: { text: string; lines: number }) => (
  <Text style={styles.answer} numberOfLines={lines}>
    {text}
  </Text>
);

const VoiceChip = ({ voices }: { voices?: Voice[] }) =>
  voices?.length ? (
    <View style={styles.voice}>
      <Icon name="volume-medium-outline" size={32} color="#8A6A14" />
      <Text style={styles.voiceText}>{`${voices[0].duration}''`}</Text>
    </View>
  ) : null;

const Counts = ({ counts }: { counts: [number: Id | undefined, word: string][] }) => (
  <View style={styles.counts}>
    {counts.map(([number, word]) => (
      <Text key={word} style={styles.note}>
        {number || 0}
        {word}
      </Text>
    ))}
  </View>
);

const SIDE = scaleSize(32);
const GAP = scaleSize(12);
// Whole points, so that rounding never pushes the third one to the next line.
const PHOTO = Math.floor((CONST.width - 2 * SIDE - 2 * GAP) / 3);

const styles = StyleSheet.create({
  row: { padding: SIDE, backgroundColor: '#fff' },
  text: { fontSize: CONST.global.fourSize, lineHeight: scaleSize(46), color: CONST.global.basicDarkColor },
  bold: { fontWeight: 'bold' },
  grow: { flex: 1 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP, marginTop: scaleSize(20) },
  photo: { width: PHOTO, height: PHOTO, borderRadius: scaleSize(8), backgroundColor: '#F3F0E8' },
  course: { marginTop: scaleSize(12), fontSize: CONST.global.sixSize, color: CONST.global.basicStandarColor },
  question: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(12) },
  mark: { height: scaleSize(46), justifyContent: 'center' },
  reply: { marginTop: scaleSize(20), padding: scaleSize(24), borderRadius: scaleSize(16), backgroundColor: '#F8F6F1' },
  answerer: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20) },
  head: { width: scaleSize(80), height: scaleSize(80), borderRadius: scaleSize(40), backgroundColor: '#EAE5DA' },
  badge: {
    position: 'absolute',
    bottom: -scaleSize(6),
    alignSelf: 'center',
    paddingHorizontal: scaleSize(10),
    borderRadius: scaleSize(12),
    overflow: 'hidden',
    backgroundColor: CONST.global.standardColor,
    fontSize: CONST.global.nineSize,
    color: CONST.global.basicDarkColor,
  },
  name: { fontSize: CONST.global.fourSize, fontWeight: '600', color: CONST.global.basicDarkColor },
  note: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  answer: { marginTop: scaleSize(20), fontSize: CONST.global.fiveSize, lineHeight: scaleSize(42), color: '#4B4740' },
  voice: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(12),
    marginTop: scaleSize(20),
    paddingVertical: scaleSize(12),
    paddingHorizontal: scaleSize(24),
    borderRadius: scaleSize(32),
    backgroundColor: '#FFF0C2',
  },
  voiceText: { fontSize: CONST.global.fiveSize, color: '#8A6A14' },
  counts: { flexDirection: 'row', gap: scaleSize(32), marginTop: scaleSize(20) },
});
