import { coreApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { send } from '@/services/request';
import { confirm } from '@/ui/confirm';

import type { Id } from '@/services/routeTypes';

/** The academy may answer that the official account has to be followed first. */
type Followed = { wx_official_ewm?: string };

const UNFOLLOW = '取消关注后，您将无法第一时间收到用户发布的内容通知，您是否还要取消关注？';

/**
 * Follows somebody at once, or unfollows after a question. Yields the academy's answer where it agreed; feeds and
 * post pages hear of it. `onAsk` hears when the question comes, and when it goes.
 */
export async function subscribe(
  friend_id: Id,
  follow: boolean,
  question = UNFOLLOW,
  onAsk?: (isAsked: boolean) => void,
): Promise<Followed | undefined> {
  if (!follow) {
    onAsk?.(true);
    const isSure = await confirm('取消关注', question);
    onAsk?.(false);
    if (!isSure) return undefined;
  }
  const agreed = await send<Followed>(coreApi.subscribe, { friend_id, subscribe: follow ? 1 : 0 });
  if (!agreed) return undefined;
  const answer = agreed.data ?? {};
  // Whoever has to follow the official account first follows nobody yet.
  if (!follow || !answer.wx_official_ewm) {
    const type = follow ? 'subscribe' : 'unsubscribe';
    emit('changeCkSocial', { cid: friend_id, type, subscribe: follow ? 1 : 0 });
  }
  return answer;
}

export const followText = (follow: boolean) => (follow ? '关注成功！' : '取消关注！');
