import { CONST } from '@/base/CONST';
import { rowsOf, same } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';

import type { Label as ChosenLabel } from '@/services/routeTypes';

export type Label = { id: number; name?: string };
export type LabelGroup = { name?: string; labels?: Label[] };

/** A label on a post, a question or a case, named as those keep it. */
export type { ChosenLabel };

const MOST = 4;

/** Names come with their hash or without; a year may come as a number. */
export const bareLabel = (name = ''): string => String(name).replace('#', '');

/** Takes a label that is chosen out, and adds another while there is room. */
export function toggleLabel(chosen: ChosenLabel[], { id, name }: Label): ChosenLabel[] {
  const others = chosen.filter(({ lable_id }) => !same(lable_id, id));
  if (others.length < chosen.length) return others;
  if (chosen.length < MOST) return [...chosen, { lable_id: id, lable_name: bareLabel(name) }];
  CONST.WToast('最多只能选择4个标签');
  return chosen;
}

const readGroups = ({ list }: { list?: LabelGroup[] }): LabelGroup[] =>
  rowsOf(list).map(group => ({ ...group, labels: rowsOf(group.labels).filter(Boolean) }));

/** The labels that the academy offers: 1 for cases, 3 for questions, 4 for posts. */
export const useLabelGroups = (type: 1 | 3 | 4) =>
  useRecord({ url: circleApi.labelList, params: { type }, of: type, read: readGroups });
