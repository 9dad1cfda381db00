/*
 * Shows one comment with its replies in a sheet, driven wholly by the `talk` that is passed in.
 * The open comment becomes the header of the paged list and the replies its rows, while the bar
 * below the list starts an answer. Pressing a button or row here only calls back into `talk`, so
 * the sheet holds no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { PagedList } from '@/ui/PagedList';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { InputBar } from './InputBar';
import { ReplyRow, Said } from './rows';
import { veils } from './veils';

import type { Talk } from './useTalk';

/** A comment with everything that was said to it. */
export function ReplySheet({ talk }: { talk: Talk }) {
  // The open comment alone decides whether the sheet exists: without one nothing is rendered,
  // which is why `isShow` below is constant.
  const comment = talk.open;
  if (!comment) return null;
  // The count may come as text or not at all: '12' shows 12, while a missing one becomes NaN and
  // then 0. The bar answers with `comment` alone, so its target is the comment and never one of
  // the replies.
  return (
    <Sheet
      isShow
      name="评论回复"
      onClose={talk.closeReplies}
      panelStyle={styles.panel}
      veilStyle={talk.look.overVideo && veils.sheet}
    >
      <View style={styles.bar}>
        <Text look="heading">评论回复</Text>
        <CloseButton onPress={talk.closeReplies} left />
      </View>
      <PagedList
        {...talk.replies.view}
        isshowempy
        emptymsg="暂无信息"
        listHeaderView={() => (
          <>
            <View style={styles.comment}>
              <Said talk={talk} comment={comment} inSheet />
            </View>
            <Text look="heading" style={styles.section}>
              回复({Number(comment.reply_num) || 0})
            </Text>
          </>
        )}
        renderItemView={(reply, place) => <ReplyRow talk={talk} comment={comment} reply={reply} inSheet={place} />}
      />
      <InputBar
        text={`回复${talk.look.overVideo ? ' ' : '  '}${comment.nickname ?? ''}：`}
        onPress={() => talk.answer({ comment })}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  panel: { height: CONST.height - 180 },
  bar: { height: scaleSize(88), alignItems: 'center', justifyContent: 'center' },
  comment: { paddingHorizontal: scaleSize(32), paddingBottom: scaleSize(28) },
  section: {
    paddingTop: scaleSize(28),
    paddingHorizontal: scaleSize(32),
    borderTopWidth: scaleSize(16),
    borderTopColor: colors.ground,
  },
});
