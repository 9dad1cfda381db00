import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useIsFocused } from '@react-navigation/native';

import { mallApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { getFetch, isOk } from '@/services/request';
import { isId, type ShippingAddress } from '../parts/address';

type Chosen = { addressid?: ShippingAddress['addressid'] };

/**
 * Another address for the order. `onChange` gets it with its freight; of several that were chosen the newest.
 * The one that stands may have been changed in the list, so it is read again when somebody comes back from there.
 */
export function useAddressChoice(current: ShippingAddress | undefined, onChange: (address: ShippingAddress) => void) {
  const [isReading, setReading] = useState(false);
  const run = useRef(0);
  const isListOpen = useRef(false);
  const isInFront = useIsFocused();

  const take = async ({ addressid }: Chosen) => {
    if (!isId(addressid)) return;
    isListOpen.current = false;
    const mine = (run.current += 1);
    setReading(true);
    let address: ShippingAddress | undefined;
    await getFetch<ShippingAddress>(mallApi.getAddressById, { addressId: addressid }, reply => {
      if (isOk(reply)) address = reply.data ?? undefined;
    });
    if (mine !== run.current) return;
    if (address) onChange(address);
    setReading(false);
  };

  const comeBack = useEffectEvent(() => {
    if (isListOpen.current) void take({ addressid: current?.addressid });
    isListOpen.current = false;
  });
  useEffect(() => {
    if (isInFront) comeBack();
  }, [isInFront]);

  return {
    isReading,
    choose: () => {
      isListOpen.current = true;
      push('AddressList', { refresh: take });
    },
    add: () => push('editadd', { refresh: take }),
  };
}
