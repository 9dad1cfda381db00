import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { emit } from '@/services/events';
import { send, type RequestParams } from '@/services/request';

import type { Id } from '@/services/routeTypes';
import type { useBusy } from '@/services/useBusy';

/** What a reader has done with a question or a case. */
export type Marked = { is_like?: Id; likenums?: Id; is_collect?: Id };

type Once = ReturnType<typeof useBusy>;

type Options = {
  /** Nothing while it is on its way. */
  record?: Marked;
  patch: (fields: Marked) => void;
  once: Once;
  /** 1 to do it, 2 to take it back. */
  like: (operation: 1 | 2) => [url: string, fields: RequestParams];
  collect: (operation: 1 | 2) => [url: string, fields: RequestParams];
};

/** Agreeing with something and keeping it, one thing at a time. */
export const useMarks = ({ record, patch, once, ...calls }: Options) => ({
  like: () =>
    once(async () => {
      if (!record) return;
      const liked = !isOne(record.is_like);
      if (!(await send(...calls.like(liked ? 1 : 2)))) return;
      emit('changeDom', '111');
      CONST.WToast(liked ? '赞同成功！' : '取消赞同！');
      patch({ is_like: liked ? 1 : 0, likenums: Number(record.likenums ?? 0) + (liked ? 1 : -1) });
    }),
  collect: () =>
    once(async () => {
      if (!record) return;
      const collected = !isOne(record.is_collect);
      if (!(await send(...calls.collect(collected ? 1 : 2)))) return;
      CONST.WToast(collected ? '收藏成功！' : '取消收藏！');
      patch({ is_collect: collected ? 1 : 0 });
    }),
});
