import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { emit } from '@/services/events';
import { withLike } from '@/services/records';
import { send, type RequestParams } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { Id } from '@/services/routeTypes';

/** What a reader has done with a question or a case. */
export type Marked = { is_like?: Id; likenums?: Id; is_collect?: Id };

type Options = {
  /** Nothing while it is on its way. */
  record?: Marked;
  change: (fields: <Row extends Marked>(row: Row) => Row) => void;
  /** 1 to do it, 2 to take it back. */
  like: (operation: 1 | 2) => [url: string, fields: RequestParams];
  collect: (operation: 1 | 2) => [url: string, fields: RequestParams];
};

/** Agreeing with something and keeping it: neither waits for the other. */
export function useMarks({ record, change, ...calls }: Options) {
  const once = useBusy();
  const like = async () => {
    if (!record) return;
    const liked = !isOne(record.is_like);
    if (!(await send(...calls.like(liked ? 1 : 2)))) return;
    emit('changeDom', '111');
    CONST.WToast(liked ? '赞同成功！' : '取消赞同！');
    change(now => withLike(now, liked));
  };
  const collect = async () => {
    if (!record) return;
    const collected = !isOne(record.is_collect);
    if (!(await send(...calls.collect(collected ? 1 : 2)))) return;
    CONST.WToast(collected ? '收藏成功！' : '取消收藏！');
    change(now => ({ ...now, is_collect: collected ? 1 : 0 }));
  };
  return { like: () => once(like, { of: 'like' }), collect: () => once(collect, { of: 'collect' }) };
}
