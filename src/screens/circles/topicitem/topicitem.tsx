/*
 * Shows the posts of one circle below its card. The circle's record is asked for beside the feed
 * and serves several ends: it fills the card, is the feed's `head`, and carries the role that
 * decides on the audit tab and the publish buttons. The feed's current tab in turn decides which
 * list is asked for and which buttons are offered.
 */
import { CONST } from '@/base/CONST';
import { isOne, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { circleStaff } from '@/shared/people/roles';
import { circlePosts, COUNTED } from '../parts/feed/circlePosts';
import { FeedScreen } from '../parts/feed/FeedScreen';
import { ALL, AUDIT, FEATURED, FOLLOWING, MINE } from '../parts/feed/lists';
import { PublishButtons } from '../parts/feed/PublishButtons';
import { useFeed } from '../parts/feed/useFeed';
import { useFeedActions } from '../parts/feed/useFeedActions';
import { CircleCard, type Circle } from './CircleCard';

import type { ScreenProps } from '@/services/routeTypes';
import type { CircleRole } from '@/shared/posts/post';

/**
 * The last one is filtered out below unless `staff.administers` holds.
 */
const TABS = [
  { id: ALL, label: '全部' },
  { id: FEATURED, label: '精选' },
  { id: FOLLOWING, label: '关注' },
  { id: MINE, label: '我的' },
  { id: AUDIT, label: '待审核' },
];

// The posts of one circle
export default function TopicItem({ route }: ScreenProps<'topicitem'>) {
  const tid = route.params.id;
  const info = useRecord<Circle & CircleRole>({ url: circleApi.topicType, params: { tid } });
  const { user_type, is_partner } = info.record ?? {};
  const staff = circleStaff(user_type);
  const feed = useFeed({
    // The audit list has an endpoint of its own and takes `atypetab` as its `type`; every other
    // tab shares one endpoint, with parameters from `circlePosts`.
    source: choice =>
      choice.vtype === AUDIT
        ? [circleApi.auditList, { type: choice.atypetab, tid }]
        : [circleApi.topicList, { tid, ...circlePosts(choice) }],
    pageSize: CONST.global.pagesize2,
    comments: { tabs: COUNTED, pageSize: 6 },
    keeps: ['choice', 'pull'],
    notes: ['opening', 'tab', 'choice'],
    head: info.view,
  });
  const actions = useFeedActions({
    feed,
    user_type,
    zooms: 'rows',
    keepsSheet: true,
    // Only 'viewnums' touches the circle's record: a `view_num` of 99 becomes 100, and the card
    // shows the new figure.
    onCount: figure =>
      figure === 'viewnums' && info.change(({ view_num }) => ({ view_num: wholeNumber(view_num) + 1 })),
  });

  const { vtype } = feed.choice;
  const write = () => push('topicnotes', { id: tid, is_note: 0, refresh: actions.handleBindData });
  // One entry for each form that can be opened: a partner who also teaches gets two on ALL and one
  // on FEATURED. The other tabs give an empty list, and then no buttons are drawn.
  const pages = [
    ...(staff.teaches && vtype === ALL ? [() => push('tosay')] : []),
    ...(isOne(is_partner) && (vtype === ALL || vtype === FEATURED) ? [write] : []),
  ];
  return (
    <FeedScreen
      feed={feed}
      actions={actions}
      viewer={{ user_type }}
      tabs={TABS.filter(({ id }) => id !== AUDIT || staff.administers)}
      ordered
      tabsInList
      header={<CircleCard view={info.view} />}
    >
      {pages.length > 0 && <PublishButtons pages={pages} />}
    </FeedScreen>
  );
}
