/*
 * Turns the flags of a post and the viewer's role into the entries of an action sheet, and a press
 * on one into an `Operation` for the caller. It keeps no state: the sheet is open exactly while
 * there is a `currentItem`.
 */
import { isOne } from '@/base/text';
import { circleStaff } from '@/shared/people/roles';
import { ActionSheet } from '@/ui/ActionSheet';

import type { Id } from '@/services/routeTypes';
import type { TopicRecord } from '@/shared/posts/post';
import type { Operation } from './useModeration';

type Props = {
  /** Nothing while the sheet is closed. */
  currentItem?: TopicRecord;
  /** The viewer's role in the post's circle. */
  user_type?: Id;
  hide: () => void;
  handleTopicSetX: (operation: Operation) => unknown;
};

/** What the viewer may do with a post: authors with their own, administrators with all. */
export function OperModalSocial({ currentItem, user_type, hide, handleTopicSetX }: Props) {
  const { is_self, audit_status, is_top, ispublish }: Partial<TopicRecord> = currentItem ?? {};
  // Flags may arrive as numbers or as text; `isOne` takes 1 and '1' alike.
  const isOwn = isOne(is_self);
  // A post still waiting for its audit has no pin entry: with `audit_status` 0 an administrator
  // who isn't its author gets only the entry that hides or shows it.
  const { administers } = circleStaff(user_type);
  const pinned = isOne(is_top);
  const shown = isOne(ispublish);
  const to = (operation: Operation) => () => handleTopicSetX(operation);
  return (
    <ActionSheet
      isShow={!!currentItem}
      hide={hide}
      actions={[
        isOwn && { icon: 'create-outline', title: '编辑', onPress: to('edit') },
        isOwn && { icon: 'trash-outline', title: '删除', color: 'red', onPress: to('delete') },
        administers &&
          isOne(audit_status) && {
            icon: pinned ? 'pin' : 'pin-outline',
            title: pinned ? '取消置顶' : '设置置顶',
            onPress: to('top'),
          },
        administers && {
          icon: shown ? 'eye-off-outline' : 'eye-outline',
          title: shown ? '内容隐藏' : '内容显示',
          onPress: to('show'),
        },
      ]}
    />
  );
}
