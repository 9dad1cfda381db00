import { CONST } from '@/base/CONST';
import { isOne, wholeNumber } from '@/base/text';
import { withLike } from '@/services/records';
import { send, type RequestParams } from '@/services/request';
import { useBusy } from '@/services/useBusy';

import type { Id } from '@/services/routeTypes';

type Marked = { id: Id; is_like?: Id; likenums?: Id; is_collect?: Id; collectnums?: Id };

/** 1 to like or collect, 2 to take it back. */
type Call = (id: Id, operation: 1 | 2) => [url: string, fields: RequestParams];

const withCollect = <Row extends Marked>(row: Row, isCollected: boolean): Row =>
  isOne(row.is_collect) === isCollected
    ? row
    : {
        ...row,
        is_collect: isCollected ? 1 : 0,
        collectnums: Math.max(wholeNumber(row.collectnums) + (isCollected ? 1 : -1), 0),
      };

/**
 * 点赞 and 收藏 of a video or an article: none waits for another. `change` gets what becomes of the record, wherever it is
 * by then.
 */
export function useMarks(calls: { like: Call; collect: Call }, change: MarkChange) {
  const once = useBusy();
  const turn = (mark: 'like' | 'collect', id: Id, on: boolean) =>
    once(
      async () => {
        if (!(await send(...calls[mark](id, on ? 1 : 2)))) return;
        const name = mark === 'like' ? '点赞' : '收藏';
        CONST.WToast(on ? `${name}成功！` : `取消${name}！`);
        change(id, row => (mark === 'like' ? withLike(row, on) : withCollect(row, on)));
      },
      { of: `${mark} ${id}` },
    );
  return {
    like: ({ id, is_like }: Marked) => turn('like', id, !isOne(is_like)),
    collect: ({ id, is_collect }: Marked) => turn('collect', id, !isOne(is_collect)),
  };
}

type MarkChange = (id: Id, fields: <Row extends Marked>(row: Row) => Row) => void;
