import { useRef, useState } from 'react';

import { push } from '@/services/navigation';
import { isId, type ShippingAddress } from '../parts/address';
import { useReturn } from '../parts/useReturn';

import type { Id } from '@/services/routeTypes';

/**
 * Which address the order goes to; none named is the default one. `turn` grows each time somebody comes back from the
 * addresses: the one that stands may have been changed there, so it is read again as if it were another.
 */
export function useAddressChoice(first?: Id) {
  const [choice, setChoice] = useState({ addressid: first, turn: 0 });
  const next = useRef(first);
  const take = () => setChoice(({ turn }) => ({ addressid: next.current, turn: turn + 1 }));
  const { leave, isBack } = useReturn(take);
  const refresh = ({ addressid }: ShippingAddress) => {
    // One that was saved late does not take the place of another.
    if (!isId(addressid) || (isBack() && isId(next.current))) return;
    next.current = addressid;
    if (isBack()) take();
  };
  /** `standing` stays where no other one is chosen. */
  const open = (name: 'AddressList' | 'editadd', standing: Id | undefined) => {
    next.current = isId(standing) ? standing : choice.addressid;
    leave();
    push(name, { refresh });
  };
  return { choice, open };
}
