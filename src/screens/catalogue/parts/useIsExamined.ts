import { useEffect, useState } from 'react';

import { isOne } from '@/base/text';
import { isOk } from '@/services/request';
import { getWxInfo } from '@/services/reviewFlag';

/** Whether an app store is looking at this version; not as long as the academy has not said so. */
export function useIsExamined(): boolean {
  const [isExamined, setIsExamined] = useState(false);
  useEffect(() => {
    getWxInfo().then(reply => setIsExamined(isOk(reply) && isOne(reply.data?.is_examine)));
  }, []);
  return isExamined;
}
