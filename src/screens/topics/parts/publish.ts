import { CONST } from '@/base/CONST';
import { circleApi } from '@/services/endpoints';
import { send, type RequestParams } from '@/services/request';
import { confirm } from '@/ui/confirm';

/** Whether something is written; tells it where nothing is. */
export function isWritten(content: string): boolean {
  const written = !!content.trim();
  if (!written) CONST.WToast('写下您需要展示发布的内容！');
  return written;
}

/** Puts a text into a circle once the person has said yes. Yields whether it is there. */
export const publish = async (post: RequestParams & { content: string }): Promise<boolean> =>
  isWritten(post.content) &&
  (await confirm('确认信息', '请确认发布内容是否有误，发布后所有同学都可以看到哦！')) &&
  !!(await send(circleApi.addTopic, post));
