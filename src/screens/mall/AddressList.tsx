import { useState } from 'react';

import { mallApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useLoadingNote } from '@/services/useLoadingNote';
import { isId, type ShippingAddress } from './parts/address';
import { AddressBook, AddressCard, useAddresses } from './parts/AddressBook';

import type { ScreenProps } from '@/services/routeTypes';

/** An order takes the address over; its fields have names of their own. */
const forOrder = (address: ShippingAddress) => ({
  addressid: address.addressid,
  gettername: address.name,
  gettermobile: address.mobile,
  province_code: address.provincecode,
  province: address.provincename,
  city_code: address.citycode,
  city: address.cityname,
  area_code: address.areacode,
  area: address.areaname,
  address: address.address,
});

// Choosing an address for an order: one that stands already, or the one that is about to be made
export default function AddressList({ route }: ScreenProps<'AddressList'>) {
  const { orderid, refresh } = route.params ?? {};
  const list = useAddresses();
  const [isBusy, setBusy] = useState(false);
  const once = useBusy(setBusy);
  useLoadingNote(isBusy, { data: '正在处理' });

  const choose = (address: ShippingAddress) =>
    once(async () => {
      let isRefused = false;
      const fields = { orderid, ...forOrder(address) };
      const isTaken =
        !isId(orderid) ||
        (await send(mallApi.updateOrderAddress, fields, () => {
          isRefused = true;
        }));
      // Without an answer the parcel may go there all the same.
      if (!isRefused) refresh?.({ addressid: address.addressid! });
      if (isTaken) closeScreen(route.key);
    });

  return (
    <AddressBook title="地址选择" list={list}>
      {(address, edit) => <AddressCard address={address} tagsDefault onEdit={edit} onPress={() => choose(address)} />}
    </AddressBook>
  );
}
