import { PostScreen } from '../parts/writing/PostScreen';
import { NewsForm } from './NewsForm';

import type { ScreenProps } from '@/services/routeTypes';

// A teacher's post for the teachers' circle, new or changed
export default function WriteNews(screen: ScreenProps<'tosay'>) {
  return (
    <PostScreen title="教授有话说" topicid={screen.route.params?.topicid}>
      {post => <NewsForm post={post} screen={screen} />}
    </PostScreen>
  );
}
