import { useEffect, useState } from 'react';

import { getItem } from '@/platform/storage';

/** The WeChat identity of whoever is signed in; `null` where there is none, and nothing until that is known. */
export function useOpenid() {
  const [openid, setOpenid] = useState<string | null>();
  useEffect(() => {
    getItem('userOpenid').then(setOpenid, () => setOpenid(null));
  }, []);
  return openid;
}
