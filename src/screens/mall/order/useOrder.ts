import { useEffect, useState } from 'react';

import { isRecord, rowsOf, same } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { takeStored } from '@/services/openStored';
import { useRecord } from '@/services/useRecord';
import { isId, type ShippingAddress } from '../parts/address';
import { BY_POINTS, isSum } from '../parts/prices';
import { useAddressChoice } from './useAddressChoice';

import type { Id } from '@/services/routeTypes';
import type { Confirmed, Contact, Draft, Receiver } from './sums';

async function readDraft(): Promise<Draft | null> {
  try {
    const draft: unknown = JSON.parse((await takeStored('shopConfirmResult')) ?? '');
    return isRecord(draft) ? draft : null;
  } catch {
    return null;
  }
}

/** What the page of a product hands over: nothing until it is read, null where there is none. */
function useDraft() {
  const [draft, setDraft] = useState<Draft | null>();
  useEffect(() => {
    readDraft().then(setDraft);
  }, []);
  return draft;
}

/** The order as the academy confirms it, and who gets it: a contact, or an address, which may be named. */
export function useOrder(first?: Id) {
  const draft = useDraft();
  const { choice, open } = useAddressChoice(first);
  const { addressid } = choice;
  const order = useRecord({
    url: mallApi.orderConfirm,
    params: {
      skuids: rowsOf(draft?.skuidArr).join(','),
      from: draft?.from,
      itemnums: rowsOf(draft?.itemNum).join(','),
      paytype: draft?.paytype,
    },
    // What can't be read is not free of charge.
    read: (data: Confirmed) =>
      rowsOf(data.itemlist).length && (isSum(data.totalMoney) || same(draft?.paytype, BY_POINTS)) ? data : undefined,
    paused: !draft,
  });
  const isOnline = same(order.record?.itemlist[0].ship_method, 1);
  const receiver = useRecord<ShippingAddress & Contact, Receiver>({
    ...(isOnline
      ? { url: mallApi.getReceiptOnlineInfo }
      : addressid
        ? { url: mallApi.getAddressById, params: { addressId: addressid } }
        : { url: mallApi.getDefaultAddress }),
    of: [isOnline, choice],
    read: data => {
      if (isOnline) return { contact: data.name ? data : { name: '', mobile: '' } };
      return addressid && !isId(data.addressid) ? undefined : { address: data };
    },
    paused: !order.record,
  });
  return { draft, order, receiver, isOnline, openAddresses: open };
}
