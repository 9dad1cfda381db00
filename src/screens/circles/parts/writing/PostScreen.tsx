import type { ReactNode } from 'react';

import { circleApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { readPost, type TopicRecord } from '@/shared/posts/post';
import { Loaded } from '@/ui/Loaded';
import { Screen } from '@/ui/Screen';

import type { Id } from '@/services/routeTypes';

type Props = {
  title: string;
  /** The post that is changed; none for a new one. */
  topicid?: Id;
  /** Waits with asking for it. */
  paused?: boolean;
  children: (post: Partial<TopicRecord>) => ReactNode;
};

/** A post's form: empty, or once there is what it changes. */
export function PostScreen({ title, topicid, paused, children }: Props) {
  const isNew = !(Number(topicid) > 0);
  const { view } = useRecord({
    url: circleApi.topicInfo,
    params: { topicid },
    read: ({ info }: { info?: TopicRecord }) => info && readPost(info),
    paused: isNew || paused,
  });
  return (
    <Screen title={title} cards>
      {isNew ? children({}) : <Loaded {...view}>{children}</Loaded>}
    </Screen>
  );
}
