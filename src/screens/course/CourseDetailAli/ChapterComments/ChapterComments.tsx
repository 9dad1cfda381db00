/*
 * Puts a card on the page that gives a glimpse of a chapter's talk, and opens the panel that holds
 * all of it. The outer component settles which chapter is talked about and whether the course
 * shows comments at all. The inner one fetches the thread and hands the same talk object to card
 * and panel, so both show one state.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';
import { isChapterCommentVisible, type CourseRecord } from '../records';
import { CommentPanel } from './CommentPanel';
import { hasPassed } from './thread';
import { useChapterComments } from './useChapterComments';

import type { Id } from '@/services/routeTypes';

type Props = { course: CourseRecord; chapterId: Id };

/** A chapter's comments: a card with the first one, and all of them in a panel. */
export function ChapterComments({ course, chapterId }: Props) {
  const [isOpen, setOpen] = useState(false);
  // Whoever writes about a chapter goes on with it, though its video ends and the next one begins.
  const [about, setAbout] = useState(chapterId);
  // While the panel is open `about` lags behind: opened on chapter 2, it stays 2 when the page
  // moves on to 3, and becomes 3 on the first render after closing. Setting state while rendering
  // works here because the condition is false on the next pass, so it can't loop.
  if (!isOpen && about !== chapterId) setAbout(chapterId);
  return (
    isChapterCommentVisible(course) && (
      <Talk key={about} course={course} chapterId={about} isOpen={isOpen} onToggle={setOpen} />
    )
  );
}

type TalkProps = Props & { isOpen: boolean; onToggle: (open: boolean) => void };

/**
 * Keyed by chapter, so another chapter mounts it anew: no draft or reply is carried over to a
 * chapter it wasn't written for.
 */
function Talk({ course, chapterId, isOpen, onToggle }: TalkProps) {
  const talk = useChapterComments(course, chapterId);
  // Without a thread the card leaves out the count. Without a passed comment, or where the first
  // one has no text, it shows the invitation to write.
  const { thread } = talk;
  const open = () => {
    onToggle(true);
    talk.reload();
  };
  const close = () => {
    onToggle(false);
    talk.stop();
  };
  return (
    <View style={styles.ground}>
      <Pressable
        style={({ pressed }) => [styles.card, pressed && styles.pressed]}
        onPress={open}
        accessibilityRole="button"
      >
        <View style={styles.words}>
          <View style={styles.title}>
            <Text look="small" bold>
              学友交流
            </Text>
            {thread && <Text look="note">{`${thread.publicCount}条`}</Text>}
          </View>
          <Text look="note" lines={1}>
            {thread?.comments.find(hasPassed)?.content || '来说说您的学习收获'}
          </Text>
        </View>
        <Text look="note" color="ink" bold style={styles.pill}>
          去交流
        </Text>
      </Pressable>
      <CommentPanel talk={talk} isShow={isOpen} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { paddingHorizontal: scaleSize(24), paddingBottom: scaleSize(20), backgroundColor: colors.white },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(24),
    padding: scaleSize(20),
    borderRadius: scaleSize(20),
    backgroundColor: colors.ground,
  },
  pressed: { opacity: 0.7 },
  words: { flex: 1 },
  title: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(12), marginBottom: scaleSize(4) },
  pill: {
    paddingVertical: scaleSize(8),
    paddingHorizontal: scaleSize(24),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
});
