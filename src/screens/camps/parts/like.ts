import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { withLike } from '@/services/records';
import { send, type RequestParams } from '@/services/request';

import type { Id } from '@/services/routeTypes';

export type Likeable = { id: Id; is_like?: Id; likenums?: Id };

/**
 * Likes something of a class, or takes that back. Yields what becomes of its record, and nothing where the academy did
 * not agree.
 */
export async function like(url: string, record: Likeable, fields: RequestParams = {}, title = '赞同') {
  const liked = !isOne(record.is_like);
  if (!(await send(url, { id: record.id, ...fields, operation: liked ? 1 : 2 }))) return undefined;
  CONST.WToast(liked ? `${title}成功！` : `取消${title}！`);
  return <Row extends Likeable>(now: Row): Row => withLike(now, liked);
}
