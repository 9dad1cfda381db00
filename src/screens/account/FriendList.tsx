import { useState } from 'react';

import { mediaApi } from '@/net/endpoints';
import { followText, subscribe } from '@/ui/follow';
import { CONST } from '@/ui/CONST';
import { FollowButton } from '@/ui/FollowButton';
import { PagedList } from '@/ui/PagedList';
import { Screen } from '@/ui/Screen';
import { same } from '@/ui/text';
import { useBusy } from '@/ui/useBusy';
import { usePagedList } from '@/ui/usePagedList';
import { PersonRow } from './PersonRow';

import type { Id, ScreenProps } from '@/app/routeTypes';

type Friend = { customerid: Id; head?: string; nickname?: string; level_img?: string; my_subscribe: Id };

// Who follows a user, or whom the user follows
export default function FriendList({ route }: ScreenProps<'FriendList'>) {
  const { cid, type } = route.params;
  const [title, setTitle] = useState('');
  const once = useBusy();
  const list = usePagedList<Friend>({
    url: mediaApi.friendList,
    params: page => ({ ...page, cid, type }),
    onPage: data => setTitle(data?.user?.title ?? ''),
  });

  const handleSubscribe = (friend: Friend) =>
    once(async () => {
      const follow = same(friend.my_subscribe, 0);
      const question = '取消关注后，您无法在查看该用户信息，您是否还要取消关注？';
      if (!(await subscribe(friend.customerid, follow, question))) return;
      CONST.WToast(followText(follow));
      list.refresh();
    });

  return (
    <Screen title={title}>
      <PagedList
        {...list.view}
        renderItemView={friend => (
          <PersonRow person={friend}>
            <FollowButton followed={!same(friend.my_subscribe, 0)} onPress={() => handleSubscribe(friend)} />
          </PersonRow>
        )}
      />
    </Screen>
  );
}
