/*
 * Loads one user's medals and hands them to AwardWall in the shape that it reads. toAwards does
 * the reshaping between the two. The user id from the route goes into the request and on to the
 * screen of a pressed medal, so that screen is opened for the same user.
 */
import { rowsOf, textOf } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { AwardWall, type Awards } from './parts/AwardWall';

import type { Id, ScreenProps } from '@/services/routeTypes';

type Medal = { id: Id; name?: string; desc?: string; img_path?: string };

type Wall = {
  user?: Awards['user'] & { sumMedalNum?: Id };
  medals?: { name?: string; get_num?: Id; list?: Medal[] }[];
};

const GRID = { columns: 3, width: 170, height: 176, nameLines: 1 } as const;

const toAwards = ({ user, medals }: Wall): Awards => {
  // A group without get_num is noted as 已获取0枚. In each medal desc becomes note and img_path
  // becomes img, while id and name pass through unchanged.
  const groups = rowsOf(medals).map(({ name, get_num, list }) => ({
    name,
    note: `（已获取${textOf(get_num) || 0}枚）`,
    awards: rowsOf(list).map(({ desc, img_path, ...medal }) => ({ ...medal, img: img_path, note: desc })),
  }));
  // No groups become undefined, so AwardWall is never given an empty array.
  return { user, count: user?.sumMedalNum, groups: groups.length ? groups : undefined };
};

// A user's medals, those that can still be won among them
export default function MedalsDetail({ route }: ScreenProps<'MedalsDetail'>) {
  const { user_id } = route.params;
  const { view } = useRecord({ url: mediaApi.myMedals, params: { user_id }, read: toAwards });
  return (
    <AwardWall
      title="勋章"
      unit="枚勋章"
      grid={GRID}
      view={view}
      onPress={medalId => push('MedalsInfo', { medalId, user_id })}
    />
  );
}
