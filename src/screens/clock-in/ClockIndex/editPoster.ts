import { push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { HAND_OVER, type Background, type HandOver } from '../parts/poster';

import type { PunchInfo } from './useClock';

/** Opens the editor with the poster of a punch, on another background if one is chosen. */
export function editPoster({ info, punchShareMsg, ...punch }: PunchInfo, chosen?: Background) {
  const { punch_rule_id, integral, integral_rule } = punch;
  const background = chosen && { material_id: chosen.material_id, background: chosen.img_path };
  // A copy: the poster on this screen changes once the academy has the new one.
  const clockinfo = { ...info, punch_rule_id, integral, integral_rule, ...background };
  const handOver: HandOver = { clockinfo, punchShareMsg, punch_rule_id };
  return openStored(HAND_OVER, JSON.stringify(handOver), () =>
    push('EditClockIn', chosen && { img_id: chosen.material_id }),
  );
}
