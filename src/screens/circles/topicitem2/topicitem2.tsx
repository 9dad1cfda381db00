/*
 * Shows the posts of all circles, either as a tab or as a screen of its own, with the circles
 * above them except on MINE. The view of the circles is also the feed's `head`. Whether the viewer
 * may write comes with the feed's pages: `onPage` keeps `is_partner`, and the publish button
 * follows it.
 */
import { useState } from 'react';
import { useNavigationState } from '@react-navigation/native';

import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useTabOverlays } from '@/services/useTabOverlays';
import { circlePosts, COUNTED } from '../parts/feed/circlePosts';
import { FeedScreen } from '../parts/feed/FeedScreen';
import { ALL, FEATURED, FOLLOWING, MINE } from '../parts/feed/lists';
import { PublishButtons } from '../parts/feed/PublishButtons';
import { useFeed, type FeedPage } from '../parts/feed/useFeed';
import { useFeedActions } from '../parts/feed/useFeedActions';
import { CircleCarousel, useCircles } from './CircleCarousel';

import type { Id, ScreenProps } from '@/services/routeTypes';

const TABS = [
  { id: FOLLOWING, label: '关注' },
  { id: FEATURED, label: '热门' },
  { id: ALL, label: '全部' },
  { id: MINE, label: '我的' },
];

type Page = FeedPage & { is_partner?: Id };

// The tab 学友圈: the posts of all circles
export default function TopicItem2({ route }: ScreenProps<'topicitem2'>) {
  const [is_partner, setIsPartner] = useState<Id>();
  // The type of the navigator around this screen tells which of the two ways it was opened;
  // `givesWay` below depends on it.
  const isTab = useNavigationState(({ type }) => type === 'tab');
  const circles = useCircles();
  const feed = useFeed<Page>({
    // `list_type` is 1 for ALL and undefined for the other tabs.
    source: choice => [
      circleApi.topicList,
      { ...circlePosts(choice), list_type: choice.vtype === ALL ? 1 : undefined },
    ],
    pageSize: CONST.global.pagesize2,
    comments: { tabs: COUNTED, pageSize: 10 },
    keeps: ['tab', 'choice', 'pull'],
    notes: ['choice'],
    // A page without the field sets it back to undefined, so the newest page decides.
    onPage: page => setIsPartner(page.is_partner),
    head: circles,
  });
  const actions = useFeedActions({
    feed,
    zooms: 'rows',
    // A tab can't be replaced: the whole tab bar would go with it.
    givesWay: isTab ? undefined : route.key,
  });
  // Called in both cases, since a hook can't stand behind a condition.
  useTabOverlays(actions.isOpen, actions.closeAll);

  const { vtype } = feed.choice;
  // No single circle is meant here, hence the id 0. The form reports its change through `refresh`,
  // which brings it to this feed.
  const write = () => push('topicnotes', { id: 0, is_note: 0, refresh: actions.handleBindData });
  return (
    <FeedScreen
      feed={feed}
      actions={actions}
      tabs={TABS}
      ordered
      header={vtype !== MINE && <CircleCarousel view={circles} />}
      emptymsg="暂无评论"
    >
      {isOne(is_partner) && vtype !== MINE && <PublishButtons pages={[write]} />}
    </FeedScreen>
  );
}
