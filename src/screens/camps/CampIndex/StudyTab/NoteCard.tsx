/*
 * Draws one note with its author, grade, likes and comments. It holds no state: presses go up
 * through `onLike` and `onComment`, and changes come back as a new `item`. The learner's own note
 * leaves out the author and puts the grade beside the text; with other notes the grade goes into
 * the author's row.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, isRecord, rowsOf, same, wholeNumber } from '@/base/text';
import { InlineImage } from '@/platform/inlineImage';
import { Button } from '@/shared/comments/Actions';
import { PersonRow } from '@/shared/people/PersonRow';
import { Card } from '@/ui/Card';
import { Span, Text } from '@/ui/Text';
import { LikeButton } from '../../parts/LikeButton';

import type { Id } from '@/services/routeTypes';

/**
 * `name` and `level_img` belong to whoever wrote the comment, `rename` and `re_level_img` to the
 * person being answered. The second pair is read when `comment_type` is 1.
 */
export type NoteComment = {
  id: Id;
  /** 1 answers somebody. */
  comment_type?: Id;
  name?: string;
  level_img?: string;
  rename?: string;
  re_level_img?: string;
  content?: string;
};

/**
 * `is_reply` has to be 1 before `score` is looked at. A score of 0 is a real grade, so it must not
 * be taken for a missing one.
 */
export type Note = {
  id: Id;
  content?: string;
  add_time?: string;
  is_self?: Id;
  head?: string;
  nickname?: string;
  level_img?: string;
  is_like?: Id;
  likenums?: Id;
  commentnums?: Id;
  comments?: NoteComment[];
  /** An assistant has graded it. */
  is_reply?: Id;
  score?: Id;
};

type Props = {
  item: Note;
  onLike: (note: Note) => void;
  /** On the note, or on what somebody said to it. */
  onComment: (note: Note, comment?: NoteComment) => void;
};

/** What somebody learned in a week, and what the class says to it. */
export function NoteCard({ item, onLike, onComment }: Props) {
  const comments = rowsOf(item.comments).filter(comment => isRecord(comment));
  // The test is for not being 0, rather than for being 1: a note has to say that it is somebody
  // else's before the author's row is shown.
  const isOwn = !same(item.is_self, 0);
  // False for a note that was not graded, which React renders as nothing.
  const grade = isOne(item.is_reply) && <Grade score={item.score} />;
  // Both ways to comment end in `onComment`: the button passes the note alone, a press on a
  // comment passes that comment too, which makes it a reply. Comments are keyed by place, which
  // fits as long as new ones are added at the end.
  return (
    <Card style={styles.card}>
      {isOwn ? (
        <View style={styles.own}>
          <Text style={styles.text}>{item.content}</Text>
          {grade}
        </View>
      ) : (
        <>
          <PersonRow
            person={{ head: item.head, nickname: item.nickname || '匿名', level_img: item.level_img }}
            size={64}
          >
            {grade}
          </PersonRow>
          <Text>{item.content}</Text>
        </>
      )}
      <View style={styles.foot}>
        <Text look="tiny" lines={1} style={styles.time}>
          {item.add_time}
        </Text>
        <LikeButton record={item} title="赞" onPress={() => onLike(item)} />
        <Button
          icon="chatbubble-ellipses-outline"
          label={`评论 ${wholeNumber(item.commentnums)}`}
          onPress={() => onComment(item)}
        />
      </View>
      {comments.length > 0 && (
        <View style={styles.comments}>
          {comments.map((comment, place) => (
            <CommentLine key={place} comment={comment} onPress={() => onComment(item, comment)} />
          ))}
        </View>
      )}
    </Card>
  );
}

/**
 * `color` is used twice, as the colour of the text and as a key of `colors` for the border, so
 * each name has to exist in both.
 */
const GRADES = [
  { score: 3, name: '优秀', color: 'red' },
  { score: 2, name: '良好', color: 'honey' },
  { score: 1, name: '合格', color: 'green' },
  { score: 0, name: '不合格', color: 'muted' },
] as const;

/** A stamp. An unknown grade has none. */
function Grade({ score }: { score?: Id }) {
  // Compared with `same`, as the score is an `Id` and the table holds numbers. Score 2 finds 良好;
  // score 5 finds nothing, and no stamp is drawn.
  const grade = GRADES.find(each => same(each.score, score));
  if (!grade) return null;
  return (
    <Text look="tiny" bold color={grade.color} style={[styles.grade, { borderColor: colors[grade.color] }]}>
      {grade.name}
    </Text>
  );
}

/**
 * One `Text` holds the whole line, so it wraps as a sentence and can be pressed anywhere. With
 * type 1, name A, rename B and content C it reads "A 回复 B：C"; otherwise it reads "A：C".
 */
const CommentLine = ({ comment, onPress }: { comment: NoteComment; onPress: () => void }) => (
  <Text look="small" onPress={onPress} accessibilityRole="button">
    <Name name={comment.name} level={comment.level_img} />
    {isOne(comment.comment_type) && (
      <>
        {' 回复 '}
        <Name name={comment.rename} level={comment.re_level_img} />
      </>
    )}
    ：{comment.content}
  </Text>
);

/**
 * A fragment and not a `View`, so that the name and the level picture flow within the line around
 * them.
 */
const Name = ({ name, level }: { name?: string; level?: string }) => (
  <>
    <Span color="name">{name}</Span>
    {level ? <InlineImage source={pictureUrl(level, 'levelIcon')} style={styles.level} /> : null}
  </>
);

/**
 * Width and height share it, so the level picture stays square.
 */
const LEVEL = scaleSize(28);

/**
 * `as object` on `level` keeps TypeScript from checking that style, so a mistake in it will not be
 * reported.
 */
const styles = StyleSheet.create({
  card: { gap: scaleSize(20), marginTop: scaleSize(20) },
  foot: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(28) },
  time: { flex: 1 },
  comments: { gap: scaleSize(8), padding: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.sand },
  level: { width: LEVEL, height: LEVEL, marginLeft: scaleSize(4), verticalAlign: 'middle' } as object,
  own: { flexDirection: 'row', alignItems: 'flex-start', gap: scaleSize(20) },
  text: { flex: 1 },
  grade: {
    paddingHorizontal: scaleSize(14),
    borderWidth: 1.5,
    borderRadius: scaleSize(10),
    transform: [{ rotate: '8deg' }],
  },
});
