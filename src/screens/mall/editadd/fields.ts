import { isPhone, same, textOf } from '@/base/text';

import type { Id } from '@/services/routeTypes';
import type { Region } from '@/ui/WheelSheet';
import type { ShippingAddress } from '../parts/address';

/** What the form holds of an address. */
export type Fields = {
  addressid: Id;
  name: string;
  mobile: string;
  provincecode: Id;
  province: string;
  citycode: Id;
  city: string;
  areacode: Id;
  area: string;
  address: string;
  isdefault: Id;
};

/** The form as it opens: empty, or with what the academy has. */
export const fieldsOf = (stored: ShippingAddress = {}): Fields => ({
  addressid: stored.addressid ?? '',
  name: textOf(stored.name),
  mobile: textOf(stored.mobile),
  provincecode: stored.provincecode ?? '',
  province: textOf(stored.provincename),
  citycode: stored.citycode ?? '',
  city: textOf(stored.cityname),
  areacode: stored.areacode ?? '',
  area: textOf(stored.areaname),
  address: textOf(stored.address),
  isdefault: stored.isdefault ?? 0,
});

/** What was chosen on the wheels. Some cities have no districts. */
export const placeOf = ([province, city, area]: Region[]): Partial<Fields> => ({
  provincecode: province.id,
  province: province.name,
  citycode: city?.id ?? '',
  city: city?.name ?? '',
  areacode: area?.id ?? '',
  area: area?.name ?? '',
});

/** The number with which the text begins, which may stand in groups: whatever is typed behind its digits goes away again. */
export function phoneDigits(text: string): string {
  const number = parseFloat(text.replace(/\s/g, ''));
  return Number.isNaN(number) ? '' : String(number);
}

const isEmpty = (text: string) => text.replaceAll(' ', '') === '';

/** Whether a place is told as exactly as the regions are known. */
function isWhole({ provincecode, province, citycode, area }: Fields, regions: Region[]): boolean {
  if (!isEmpty(area)) return true;
  const cities = regions.find(({ id }) => same(id, provincecode))?.child;
  return !isEmpty(province) && !cities?.find(({ id }) => same(id, citycode))?.child?.length;
}

/** The first thing that is wrong with an address; nothing where it can be saved. */
export function complaintAbout(fields: Fields, regions: Region[]): string | undefined {
  if (isEmpty(fields.name)) return '收货人不能为空';
  if (isEmpty(fields.mobile)) return '联系方式不能为空';
  if (!isPhone(fields.mobile)) return '手机号码有误，请重填';
  if (!isWhole(fields, regions)) return '所在地区不能为空';
  return isEmpty(fields.address) ? '详细地址不能为空' : undefined;
}

/** As the academy takes it, the id under both of its names. */
export const requestOf = (fields: Fields) => ({
  addressId: fields.addressid,
  provincecode: fields.provincecode,
  province: fields.province,
  city: fields.city,
  citycode: fields.citycode,
  areacode: fields.areacode,
  area: fields.area,
  address: fields.address,
  name: fields.name,
  mobile: fields.mobile,
  addressid: fields.addressid,
  isdefault: fields.isdefault,
});
