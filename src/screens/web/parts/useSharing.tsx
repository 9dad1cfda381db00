import { useState } from 'react';

import { Share } from '@/shared/sharing/Share';

import type { Sharing } from './pageMessages';

/** The share sheet of a web page, which fills it in. A page without a title has nothing to share. */
export function useSharing() {
  const [sharing, setSharing] = useState<Sharing>();
  const [isShow, setIsShow] = useState(false);
  const share = (asked: Sharing) => {
    setSharing(asked);
    setIsShow(true);
  };
  const sheet = sharing?.shareTitle.trim() ? (
    <Share {...sharing} isShow={isShow} hide={() => setIsShow(false)} />
  ) : null;
  return { share, sheet };
}
