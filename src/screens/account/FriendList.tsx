/*
 * Shows a paged list of people with a button on each row to follow or unfollow them. The route's
 * cid and type choose the list, and the server supplies the title. A press goes through
 * `subscribe`, then corrects the row at once and finally reads the list again.
 */
import { useState } from 'react';

import { mediaApi } from '@/services/endpoints';
import { followText, subscribe } from '@/shared/people/follow';
import { CONST } from '@/base/CONST';
import { FollowButton } from '@/shared/people/FollowButton';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { same } from '@/base/text';
import { useBusy } from '@/services/useBusy';
import { usePagedList } from '@/services/usePagedList';
import { PersonRow } from '@/shared/people/PersonRow';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Friend = { customerid: Id; head?: string; nickname?: string; level_img?: string; my_subscribe: Id };

// Who follows a user, or whom the user follows
export default function FriendList({ route }: ScreenProps<'FriendList'>) {
  const { cid, type } = route.params;
  const [title, setTitle] = useState('');
  // Guards the presses by person, through the `of` passed below.
  const once = useBusy();
  const list = usePagedList<Friend>({
    url: mediaApi.friendList,
    params: page => ({ ...page, cid, type }),
    // The same id with which `patch` finds the row later.
    idOf: ({ customerid }) => customerid,
    // Each page that arrives sets the title; one without a user leaves it empty.
    onPage: (data: { user?: { title?: string } }) => setTitle(data.user?.title ?? ''),
  });

  const handleSubscribe = (friend: Friend) =>
    once(
      async () => {
        // Anything but 0 counts as followed: a my_subscribe of '2' makes this false and the press
        // an unfollowing, '0' makes it true.
        const follow = same(friend.my_subscribe, 0);
        const question = '取消关注后，您无法在查看该用户信息，您是否还要取消关注？';
        const answer = await subscribe(friend.customerid, follow, question);
        // A cancelled question ends here too, with no toast and no change to the row.
        if (!answer) return;
        CONST.WToast(followText(follow));
        // An unfollowing is shown at once. A following is too, unless the answer carries
        // wx_official_ewm; then the row keeps its state until the list has been read again.
        if (!follow || !answer.wx_official_ewm) list.patch(friend.customerid, { my_subscribe: follow ? 1 : 0 });
        // Not awaited, so the guard on this person doesn't last until the list is back.
        void list.update();
      },
      { of: friend.customerid },
    );

  return (
    <Screen title={title}>
      <PagedList
        {...list.view}
        renderItemView={friend => (
          <PersonRow person={friend} inList>
            <FollowButton followed={!same(friend.my_subscribe, 0)} onPress={() => handleSubscribe(friend)} quiet />
          </PersonRow>
        )}
      />
    </Screen>
  );
}
