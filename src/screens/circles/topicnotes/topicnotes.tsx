/*
 * Asks PostScreen to pause while the label groups have neither arrived nor failed, so a failed
 * request still lets the member write, only with no group on offer.
 */
import { useLabelGroups } from '@/shared/labels/labels';
import { PostScreen } from '../parts/writing/PostScreen';
import { PostForm } from './PostForm';

import type { ScreenProps } from '@/services/routeTypes';

// A member's post for a circle, new or changed
export default function WritePost(screen: ScreenProps<'topicnotes'>) {
  const { record: groups, view } = useLabelGroups(4);
  return (
    <PostScreen title="发表动态" topicid={screen.route.params?.topicid} paused={!groups && !view.hasFailed}>
      {post => <PostForm post={post} offered={groups?.[0]} screen={screen} />}
    </PostScreen>
  );
}
