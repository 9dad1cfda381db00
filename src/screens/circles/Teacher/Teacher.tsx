/*
 * Puts together the feed of the teachers' circle: tabs, banner, posts, and the tools for whoever
 * may teach or administer. A choice of list goes through `source` to a request, and the page that
 * returns also tells who the viewer is. That viewer is kept in state and decides the tabs, the
 * publishing button and the rights handed to the feed. Actions on posts go through
 * `useFeedActions`, which gets the same feed and so works on the list being shown.
 */
import { useState } from 'react';

import { wxAllowed } from '@/base/CONST';
import { same, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useMiniProgram } from '@/services/miniProgram';
import { push } from '@/services/navigation';
import { gate } from '@/services/request';
import { useTabOverlays } from '@/services/useTabOverlays';
import { Consultant } from '@/shared/consultant/Consultant';
import { useConsultant } from '@/shared/consultant/useConsultant';
import { circleStaff } from '@/shared/people/roles';
import { CASES, isZero, type CircleRole } from '@/shared/posts/post';
import { GroupCode } from '../parts/caseGroup/GroupCode';
import { useCaseGroup } from '../parts/caseGroup/useCaseGroup';
import { FeedScreen } from '../parts/feed/FeedScreen';
import { ALL, AUDIT, CASE_TALK, FEATURED, FOLLOWING, MINE } from '../parts/feed/lists';
import { PublishButtons } from '../parts/feed/PublishButtons';
import { useFeed, type Choice, type FeedCall, type FeedPage } from '../parts/feed/useFeed';
import { useFeedActions } from '../parts/feed/useFeedActions';
import { useTeachersCircle } from '../parts/teachersCircle/useTeachersCircle';
import { SocialHeader } from './SocialHeader';

import type { Id, ScreenProps } from '@/services/routeTypes';
import type { PhotoKind } from '@/shared/posts/photos';

/**
 * The last tab is filtered out below unless the viewer administers.
 */
const TABS = [
  { id: ALL, label: '岚舟动态' },
  { id: CASE_TALK, label: '岚舟讲医案' },
  { id: FOLLOWING, label: '关注' },
  { id: MINE, label: '我的' },
  { id: AUDIT, label: '待审核' },
];

/** The viewer, as every page tells. */
type User = { type?: Id; head?: string; user_identity?: Id };
type Page = FeedPage & { user?: User };

/**
 * Turns a choice into an endpoint and its parameters. For `MINE` with `mytypetab` 2 it yields `{
 * type: MINE, mind: 2 }`.
 */
const source = ({ vtype, typetab, mytypetab, atypetab }: Choice): FeedCall => {
  // Here `type` carries the state of the audit and not the list, so this case has to leave before
  // the common one.
  if (vtype === AUDIT) return [circleApi.auditList, { type: atypetab }];
  const more: Record<number, object> = {
    [FEATURED]: { sort: typetab },
    [MINE]: { mind: mytypetab },
    [CASE_TALK]: { tid: CASES },
  };
  // A list without an entry, such as `FOLLOWING`, spreads undefined, which adds nothing.
  return [circleApi.teacherCircleNew, { type: vtype, ...more[vtype] }];
};

/** Whoever learns no course yet sees so many posts of the first list. */
const PREVIEW = 2;
/**
 * Judged by the user on the page itself, so it does not wait for the state that `onPage` sets.
 */
const most = ({ user }: Page, { vtype }: Choice) =>
  vtype === ALL && isZero(user?.user_identity) ? PREVIEW : undefined;

/** Pictures of cases are shown as they are. */
const photoKind: PhotoKind = ({ tid }) => (same(tid, CASES) ? 'singlePhoto' : 'gridPhoto');

// The tab 岚舟圈
export default function Teacher({ route }: ScreenProps<'Teacher'>) {
  // Read once when the screen mounts; a later change of the route's parameters does not switch the
  // list.
  const [vtype] = useState(() => wholeNumber(route.params?.type));
  // Empty until the first page that names a user, so the staff rights start out from an undefined
  // type.
  const [user, setUser] = useState<User>({});
  const staff = circleStaff(user.type);
  const [showsCode, setShowsCode] = useState(false);
  const circle = useTeachersCircle();
  const feed = useFeed<Page>({
    first: { vtype },
    source,
    pageSize: 10,
    photoKind,
    most,
    notes: ['opening', 'tab', 'choice', 'pull'],
    // A page without a user leaves the known viewer as it was.
    onPage: page => page.user && setUser(page.user),
    head: circle.view,
  });
  const banner = useCaseGroup();
  const consultant = useConsultant();
  const miniProgram = useMiniProgram();
  // The real `user_identity` counts on the first list alone; elsewhere it is set to 1. A viewer
  // with 0 thus has 0 on `ALL` and 1 on `CASE_TALK`. It goes by `feed.shown`, while the header
  // goes by `feed.choice`.
  const role: CircleRole = {
    user_type: user.type,
    user_identity: feed.shown.vtype === ALL ? user.user_identity : 1,
  };
  const actions = useFeedActions({
    feed,
    user_type: user.type,
    head: user.head,
    gatesLabels: true,
    zooms: 'everywhere',
    onCount: circle.count,
    // Choosing the case list while on it would change nothing, so it is reloaded instead.
    onCases: () => (feed.choice.vtype === CASE_TALK ? feed.reload() : feed.choose({ vtype: CASE_TALK })),
    handleShowManager: () => (wxAllowed() ? void miniProgram.open('path3') : consultant.show()),
    // The layer opens just where there is a code to show.
    handleTarget: () => setShowsCode(!!banner.code),
  });
  // The condition and the closing function name the same three layers. A further one has to be
  // added to both, or it would stay open when the others are closed.
  useTabOverlays(actions.isOpen || consultant.isShow || showsCode, () => {
    actions.closeAll();
    consultant.hide();
    setShowsCode(false);
  });

  return (
    <FeedScreen
      feed={feed}
      actions={actions}
      viewer={{ ...role, pisshow: banner.pisshow }}
      tabs={TABS.filter(({ id }) => id !== AUDIT || staff.administers)}
      tabsInList
      header={
        <SocialHeader
          vtype={feed.choice.vtype}
          circle={circle}
          onUser={id => void gate(() => actions.on.handlePerHome(id))}
        />
      }
      banner={banner.picture}
    >
      {staff.teaches && feed.choice.vtype === ALL && (
        <PublishButtons pages={[() => push('tosay', { refresh: actions.handleBindData })]} />
      )}
      <Consultant {...consultant} />
      <GroupCode code={banner.code} isShow={showsCode} hide={() => setShowsCode(false)} />
    </FeedScreen>
  );
}
