/*
 * Draws the panel: the thread in a scrolling list, and under it a foot for writing. The state
 * lives in the talk object that is passed in; the panel reads it and calls its methods. The foot
 * goes through three stages: a locked note for those who may not post, a button, and then the text
 * field.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { CampNoData } from '@/ui/CampNoData';
import { Input } from '@/ui/Input';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { useInsteadOfBack } from '@/ui/useAsksToLeave';
import { CommentRow } from './CommentRow';

import type { ChapterTalk } from './useChapterComments';

type Props = { talk: ChapterTalk; isShow: boolean; onClose: () => void };

/** All comments on a chapter. The video above stays in sight and plays on. */
export function CommentPanel({ talk, isShow, onClose }: Props) {
  // As a hook it has to run on every render, also while the panel is hidden; `isShow` tells it
  // which of the two it is.
  useInsteadOfBack(isShow, onClose);
  // Used in two places: for the reload that opening starts, told by `isLoading`, and for what
  // `Loaded` waits for. The load after a post or a decision leaves `isLoading` alone, so that flag
  // doesn't hide the list then.
  const waiting = (
    <Text look="small" color="muted" center style={styles.waiting}>
      正在加载交流内容...
    </Text>
  );
  // The title shows `count`, which can be higher than the public number on the card, and 0 until
  // there is a thread. With `handled`, a button in the list takes a tap while the keyboard is up;
  // otherwise the first tap would just close the keyboard.
  return (
    <Sheet
      isShow={isShow}
      onClose={onClose}
      title={`共 ${talk.thread?.count ?? 0} 条交流`}
      panelStyle={styles.panel}
      veilStyle={styles.clear}
    >
      <ScrollView style={styles.list} contentContainerStyle={styles.rows} keyboardShouldPersistTaps="handled">
        {talk.isLoading ? (
          waiting
        ) : (
          <Loaded {...talk.view} waiting={waiting}>
            {({ comments }) =>
              comments.length ? (
                comments.map(comment => <CommentRow key={comment.id} talk={talk} comment={comment} />)
              ) : (
                <CampNoData emptymsg="还没有交流内容" />
              )
            }
          </Loaded>
        )}
      </ScrollView>
      <View style={styles.foot}>
        <Foot talk={talk} />
      </View>
    </Sheet>
  );
}

/** Where one writes, for who may. */
function Foot({ talk }: { talk: ChapterTalk }) {
  if (!talk.canPost) {
    return (
      <Text look="small" color="muted" center style={styles.locked}>
        购课后可发布交流
      </Text>
    );
  }
  if (!talk.isWriting) return <MainButton title="我要交流" onPress={talk.write} />;
  // Compared with undefined, so that an id of 0 would still count as a reply. One field serves
  // both: `talk.text` and `talk.setText` go to the reply if there is one, else to the comment.
  // Cancelling also empties the comment's draft, which closing the panel doesn't.
  const isReply = talk.replyTo !== undefined;
  return (
    <>
      <Input
        style={styles.field}
        multiline
        autoFocus
        placeholder={isReply ? '请输入您的想法' : '来说说您的学习收获'}
        placeholderTextColor={colors.soft}
        value={talk.text}
        onChangeText={talk.setText}
        editable={!talk.isSending}
      />
      <View style={styles.buttons}>
        <SmallButton
          title="取消"
          look="plain"
          disabled={talk.isSending}
          onPress={() => talk.stop({ discards: true })}
        />
        <SmallButton title={isReply ? '回复' : '发布'} look="main" disabled={talk.isSending} onPress={talk.submit} />
      </View>
    </>
  );
}

/**
 * The panel has a fixed share of the height, 576 of 800 for example; the list takes what the title
 * and the foot leave of it.
 */
const styles = StyleSheet.create({
  panel: { height: 0.72 * CONST.height, boxShadow: '0 -4px 24px rgba(0,0,0,0.12)' },
  clear: { backgroundColor: 'transparent' },
  list: { flex: 1 },
  rows: { paddingHorizontal: margin, paddingBottom: scaleSize(24) },
  waiting: { paddingVertical: scaleSize(80) },
  foot: {
    paddingVertical: scaleSize(20),
    paddingHorizontal: margin,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.edge,
  },
  locked: {
    paddingVertical: scaleSize(20),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  field: {
    // On phones a field grows by itself.
    fieldSizing: 'content',
    minHeight: scaleSize(120),
    maxHeight: scaleSize(240),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  } as object,
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(20), marginTop: scaleSize(16) },
});
