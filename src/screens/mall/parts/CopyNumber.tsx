import { CONST } from '@/base/CONST';
import { copyText } from '@/platform/clipboard';
import { SmallButton } from '@/ui/SmallButton';

import type { Id } from '@/services/routeTypes';

const copy = async (transno: Id) => CONST.WToast((await copyText(String(transno))) ? '复制成功！' : '复制失败，请重试');

/** Takes a parcel's number along, to whoever can tell where the parcel is. */
export const CopyNumber = ({ transno }: { transno: Id }) => (
  <SmallButton title="复制物流单号" onPress={() => void copy(transno)} />
);
