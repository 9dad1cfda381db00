import { askApi } from '@/services/endpoints';
import { changed, type Change } from '@/services/records';
import { useRecord } from '@/services/useRecord';
import { qaStaff } from '@/shared/people/roles';
import { useMarks, type Marked } from './useMarks';

import type { Id } from '@/services/routeTypes';

type Asked<Info> = { askInfo?: Info; userInfo?: { user_type?: Id } };

/** One that has been taken away may come as an empty record, or as an empty list. */
export const isThere = (info: object | undefined): boolean => !!info && Object.keys(info).length > 0;

/**
 * A case or a question of the older service, read from `url`, and what its reader does about it.
 * `view` is for `Loaded`; `More` is what else comes with it.
 */
export function useAsked<Info extends Marked, More = object>(url: string, askId: Id) {
  const { record, load, change, view } = useRecord({
    url,
    params: { askId },
    of: askId,
    read: (data: Asked<Info> & More) => (isThere(data.askInfo) ? data : undefined),
  });
  const info = record?.askInfo;
  const patch = (fields: Change<Info>) =>
    change(now => ({ ...now, askInfo: now.askInfo && changed(now.askInfo, fields) }));
  const marks = useMarks({
    record: info,
    change: patch,
    like: operation => [askApi.askLike, { id: askId, type: 1, operation }],
    collect: operation => [askApi.askCollect, { askId, operation }],
  });
  const { audits, pins } = qaStaff(record?.userInfo?.user_type);
  return {
    record,
    info,
    load,
    patch,
    view: { ...view, record: info },
    ...marks,
    audits,
    /** May put a comment on top. */
    pins,
  };
}
