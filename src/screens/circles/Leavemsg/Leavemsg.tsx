/*
 * Draws the board of messages and ties it to the rest of the app. `useBoard` holds the rows, the
 * viewer and the comment box; the page adds the actions that lead away from the board and hands
 * both kinds to the rows as one object. The state `talk` decides whether a sheet with the comments
 * of one message lies over the list, and what changes in that sheet goes back into the row through
 * `board.change`.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { scaleSize } from '@/base/scale';
import { useFootRoom } from '@/platform/footRoom';
import { push, replaceScreen } from '@/services/navigation';
import { gate } from '@/services/request';
import { openTarget } from '@/services/targets';
import { useStable } from '@/services/useStable';
import { circleStaff } from '@/shared/people/roles';
import { isZero } from '@/shared/posts/post';
import { inOfficeViewer, openFile } from '@/shared/posts/PostFile';
import { PullTheBox } from '@/ui/InputSheets';
import { MainButton } from '@/ui/MainButton';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { LiuyanSocialItem, type MessageActions } from './LiuyanSocialItem';
import { PostComments } from './PostComments';
import { useBoard } from './useBoard';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { CommentRecord } from '@/shared/comments/records';

/** The circle that the board is. */
const BOARD = 16;

// What learners write to the professors
export default function MessageBoard({ route }: ScreenProps<'Leavemsg'>) {
  const board = useBoard();
  const { view, user, reload } = board;
  const below = useFootRoom(scaleSize(40));
  /** All comments on a message, or all replies to one of them. */
  const [talk, setTalk] = useState<{ id: Id; comment?: CommentRecord }>();

  // In place of the board: back from somebody's page leads to the screen before it.
  const openUser = (customerId?: Id) => {
    // A press without an id leads nowhere. The next screen gets `reload` along, so that it can
    // have the board read again.
    if (customerId) replaceScreen(route.key, 'MainCenter', { customerId, refresh: reload });
  };
  // The rows are memoized and compare `on` by identity, so a new object at each drawing would draw
  // them all again.
  const on = useStable<MessageActions>({
    ...board.on,
    handlePerHome: openUser,
    // A message without a file is passed over.
    handleFileUrl: ({ file }) => file && void openFile(file, inOfficeViewer),
    handleLinkUrl: ({ link }) => void openTarget(link?.url ?? ''),
    handleLabelItem2: id => push('qlabelitem', { id }),
    handleAllRp: ({ id }, comment) => setTalk({ id, comment }),
    handleAllComment: ({ id }) => setTalk({ id }),
  });

  // `PostComments` is mounted only while `talk` is set, and `hide` clears it. After moderation
  // only the comments of that one message are read again, not the whole list. The button for
  // writing is left out for viewers who teach.
  return (
    <Screen title="留言板">
      <PagedList
        {...view}
        isSeparator
        isshowempy
        emptymsg="暂无信息"
        contentStyle={styles.list}
        renderItemView={message => <LiuyanSocialItem item={message} on={on} />}
      />
      {isZero(user.is_white) && !circleStaff(user.type).teaches && (
        <MainButton
          title="给教授留言"
          icon="chevron-forward"
          onPress={() => void gate(() => push('AddLiuyanban', { id: BOARD, is_note: 0, refresh: reload }))}
          style={[styles.write, { bottom: below }]}
        />
      )}
      <PullTheBox {...board.commentBox} />
      {talk && (
        <PostComments
          topicid={talk.id}
          user_type={user.type}
          comment={talk.comment}
          gated={false}
          onUser={openUser}
          onChange={change => board.change(talk.id, change)}
          onModerated={() => board.readComments(talk.id)}
          hide={() => setTalk(undefined)}
        />
      )}
    </Screen>
  );
}

/**
 * `bottom` is missing from `write`, as the room at the foot is known only inside the component,
 * which adds it there.
 */
const styles = StyleSheet.create({
  // The button must not cover the end.
  list: { paddingBottom: scaleSize(150) },
  write: {
    position: 'absolute',
    alignSelf: 'center',
    boxShadow: '0 4px 14px rgba(138, 90, 0, 0.18)',
  },
});
