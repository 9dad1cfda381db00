/*
 * Shows the posts with one label, within one circle if `tid` names it. The label's name and count
 * and the user's type and picture have no request of their own here: they come with the feed's
 * pages, `onPage` puts them into state, and the bar, the header and the actions read them from
 * there. The teachers' circle is loaded beside that, for the header and for `onCount`.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { circleApi } from '@/services/endpoints';
import { backButton, NavBar } from '@/ui/NavBar';
import { FeedScreen } from '../parts/feed/FeedScreen';
import { useFeed, type FeedPage } from '../parts/feed/useFeed';
import { useFeedActions } from '../parts/feed/useFeedActions';
import { useTeachersCircle } from '../parts/teachersCircle/useTeachersCircle';
import { LabelHeader, type LabelInfo } from './LabelHeader';

import type { Id, ScreenProps } from '@/services/routeTypes';

type User = { type?: Id; head?: string };
type Page = FeedPage & { title?: LabelInfo; user?: User };

/** The academy's word for posts that belong to no tab. */
const NO_TAB = -1;

// The posts with one label
export default function LabelItem({ route }: ScreenProps<'qlabelitem'>) {
  const { id: label_id, tid } = route.params;
  const [label, setLabel] = useState<LabelInfo>({});
  const [user, setUser] = useState<User>({});
  const circle = useTeachersCircle();
  const feed = useFeed<Page>({
    first: { vtype: NO_TAB, typetab: 1 },
    // `tid` goes along only as a positive number: 12 is sent, while 0 or a missing one becomes
    // undefined.
    source: ({ vtype, typetab }) => [
      circleApi.teacherCircle,
      { type: vtype, label_id, sort: typetab, tid: Number(tid) > 0 ? tid : undefined },
    ],
    pageSize: CONST.global.pagesize,
    comments: { tabs: [NO_TAB], pageSize: 10 },
    keeps: ['choice', 'pull'],
    notes: ['opening', 'choice'],
    head: circle.view,
    onPage: page => {
      setLabel(page.title ?? {});
      // A page without a user leaves the earlier one in place, whereas one without a title empties
      // the label.
      if (page.user) setUser(page.user);
    },
  });
  const actions = useFeedActions({
    feed,
    user_type: user.type,
    head: user.head,
    givesWay: route.key,
    onCount: circle.count,
  });

  return (
    <FeedScreen
      feed={feed}
      actions={actions}
      viewer={{ user_type: user.type }}
      bar={<NavBar title={label.label_name} leftButton={backButton} />}
      header={<LabelHeader label={label} circle={circle} feed={feed} />}
    />
  );
}
