import { PostScreen } from '../parts/PostScreen';
import { PostForm } from './PostForm';

import type { ScreenProps } from '@/services/routeTypes';

// A member's post for a circle, new or changed
export default function WritePost(screen: ScreenProps<'topicnotes'>) {
  return (
    <PostScreen title="发表动态" topicid={screen.route.params?.topicid}>
      {post => <PostForm post={post} screen={screen} />}
    </PostScreen>
  );
}
