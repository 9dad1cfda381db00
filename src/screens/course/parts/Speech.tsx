/*
 * Lays out one utterance: a picture or a letter on the left, and beside it the name, the time, the
 * text and whatever the caller nests below. `Speech` settles the name once and hands it to both
 * the name line and `Letter`, so the two agree.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Avatar } from '@/shared/people/Avatar';
import { PersonName, type Author } from '@/shared/people/PersonName';
import { Text } from '@/ui/Text';
import { getCommentAvatarText, NAMELESS } from './chapterComments';

type Props = {
  author: Author & { head?: string };
  time?: string;
  content?: string;
  /** The avatar's, a design length. */
  size?: number;
  children?: ReactNode;
};

/** What somebody said about a chapter, and when. */
export function Speech({ author, time, content, size = 64, children }: Props) {
  // With `||` an empty nickname falls back too, not just a missing one; `Letter` then shows 学, the
  // first character of 学员.
  const nickname = author.nickname || NAMELESS;
  return (
    <View style={styles.row}>
      {author.head ? <Avatar head={author.head} size={size} /> : <Letter name={nickname} size={size} />}
      <View style={styles.body}>
        <View style={styles.line}>
          <PersonName person={{ ...author, nickname }} />
          <Text look="tiny" lines={1} style={styles.time}>
            {time}
          </Text>
        </View>
        <Text style={styles.content}>{content}</Text>
        {children}
      </View>
    </View>
  );
}

/**
 * The threshold compares the design length, before scaling, so the choice of text look is the same
 * on every screen: the default 64 gets `body`, 40 would get `note`.
 */
const Letter = ({ name, size }: { name: string; size: number }) => {
  const length = scaleSize(size);
  return (
    <View style={[styles.letter, { width: length, height: length }]} accessibilityLabel="头像">
      <Text look={size > 50 ? 'body' : 'note'} color="brown" bold>
        {getCommentAvatarText(name)}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: scaleSize(18) },
  body: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(16) },
  time: { flexShrink: 0, marginLeft: 'auto' },
  content: { marginTop: scaleSize(8) },
  letter: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
    backgroundColor: colors.butter,
  },
});
