import { rowsOf } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';

import type { Id } from '@/services/routeTypes';

/** A question bank: the self-tests of one course. */
export type ExamType = { id: Id; name?: string; app_img_path?: string };

/** The question banks of the first label; none where the academy has no labels. `view` is for `Loaded`. */
export function useBanks() {
  const labels = useRecord({
    url: coreApi.examlabel,
    read: (data: { labels?: { id: Id }[] }) => ({ first: rowsOf(data.labels).at(0) }),
  });
  const first = labels.record?.first;
  const banks = useRecord({
    url: coreApi.examTypes,
    params: { label_id: first?.id },
    paused: !first,
    read: ({ list }: { list?: ExamType[] }) => rowsOf(list),
  });
  const view = first ? banks.view : { ...labels.view, record: labels.record && [] };
  return { label_id: first?.id, view };
}
