import { coreApi } from '@/services/endpoints';
import { isOk, postFetch } from '@/services/request';
import { confirm } from '@/ui/confirm';

import type { Id } from '@/services/routeTypes';

/** The academy may answer that the official account has to be followed first. */
type Followed = { wx_official_ewm?: string };

/** Follows somebody at once, or unfollows after a question. Yields the academy's answer where it agreed. */
export async function subscribe(friend_id: Id, follow: boolean, question: string): Promise<Followed | undefined> {
  if (!follow && !(await confirm('取消关注', question))) return undefined;
  let answer: Followed | undefined;
  await postFetch<Followed | null>(coreApi.subscribe, { friend_id, subscribe: follow ? 1 : 0 }, reply => {
    if (isOk(reply)) answer = reply.data ?? {};
  });
  return answer;
}

export const followText = (follow: boolean) => (follow ? '关注成功！' : '取消关注！');
