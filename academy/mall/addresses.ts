/*
 * Keeps the learner's address book and answers the requests that read or change it. `Addresses`
 * holds the list and its rules, above all that one entry is the default; the routes turn request
 * fields into an address with `read` and add the freight where a single address is sent. Changes
 * go through `save`, `remove` and `makeDefault`, which stop with a failure when the id is unknown.
 */
import { type Academy, type Area, type Call, fail } from '../shared/academy';
import { LEARNER } from '../shared/people';

/**
 * `isdefault` is text, so compare it with '1': as a condition, '0' would count as true.
 */
export type Address = {
  addressid: number;
  name: string;
  mobile: string;
  provincecode: string;
  provincename: string;
  citycode: string;
  cityname: string;
  areacode: string;
  areaname: string;
  address: string;
  isdefault: '0' | '1';
};

/** Parcels there cost extra. */
const REMOTE: Record<string, number> = { 云南省: 12, 宁夏回族自治区: 15 };

/** Where the learner's parcels go. */
export class Addresses {
  /**
   * Built before `lastId` below has its value, which is why these entries bring their own ids.
   */
  list: Address[] = [
    this.make(
      1,
      '禾苗',
      '13800138000',
      ['330000', '浙江省', '330100', '杭州市', '330104', '西湖区'],
      '文三路 478 号青禾大厦 6 楼',
    ),
    this.make(
      2,
      '禾苗妈妈',
      '13900139012',
      ['530000', '云南省', '530200', '大理白族自治州', '530202', '大理市'],
      '古城复兴路 23 号',
    ),
    this.make(
      3,
      '林晓棠',
      '13700137045',
      ['310000', '上海市', '310100', '上海市', '310103', '徐汇区'],
      '龙华中路 1200 弄 3 号',
    ),
  ];
  /**
   * Must be at least the highest id in the list above, or a new address would share an id with an
   * old one.
   */
  private lastId = 3;
  /** The name and number given with the last order that needed no parcel. */
  contact: { name: string; mobile: string } | null = null;

  /**
   * `place` holds code and name in turn for province, city and area; the order is all that tells
   * them apart. Only id 1 starts as the default.
   */
  private make(addressid: number, name: string, mobile: string, place: string[], address: string): Address {
    const [provincecode, provincename, citycode, cityname, areacode, areaname] = place;
    const isdefault = addressid === 1 ? '1' : '0';
    return {
      addressid,
      name,
      mobile,
      provincecode,
      provincename,
      citycode,
      cityname,
      areacode,
      areaname,
      address,
      isdefault,
    };
  }

  /**
   * Hands out the entry itself, not a copy; `save` and `makeDefault` rely on that.
   */
  find(id: unknown): Address {
    return this.list.find(({ addressid }) => addressid === Number(id)) ?? fail(404, '该地址不存在');
  }

  /**
   * Looks up the full name of the province: 云南省 costs 12, and a name that is not listed costs 0.
   */
  freightTo({ provincename }: Address) {
    return REMOTE[provincename] ?? 0;
  }

  /** Changes the address of that id; without one a new address is made. */
  save(id: number, fields: Omit<Address, 'addressid' | 'isdefault'>): number {
    // Changes the entry in place. The fields include neither id nor default mark, so both survive
    // an edit.
    if (id) Object.assign(this.find(id), fields);
    else this.list.push({ ...fields, addressid: ++this.lastId, isdefault: this.list.length ? '0' : '1' });
    return id || this.lastId;
  }

  remove(id: number) {
    // It has gone before, and the answer was lost.
    if (!this.list.some(({ addressid }) => addressid === id)) fail(500, '该地址已删除');
    // Another address has to be made the default first, so deleting never leaves the book without
    // one.
    if (this.find(id).isdefault === '1') fail(400, '默认地址不能删除');
    this.list = this.list.filter(({ addressid }) => addressid !== id);
  }

  makeDefault(id: number) {
    // Looked up before any mark is changed, so an unknown id fails with the old default intact.
    const chosen = this.find(id);
    for (const address of this.list) address.isdefault = address === chosen ? '1' : '0';
  }
}

/**
 * The messages go with the fields that must be filled in. The province is one of them, and the
 * freight depends on its name.
 */
const read = ({ text }: Call) => ({
  name: text('name', '收货人不能为空'),
  mobile: text('mobile', '联系方式不能为空'),
  provincecode: text('provincecode'),
  provincename: text('province', '所在地区不能为空'),
  citycode: text('citycode'),
  cityname: text('city'),
  areacode: text('areacode'),
  areaname: text('area'),
  address: text('address', '详细地址不能为空'),
});

export const addresses: Area = (academy: Academy) => {
  const book = academy.record(Addresses);
  const learners = academy.only(LEARNER);
  // Adds the freight to a copy, so it is worked out anew each time and never stored in the book.
  const withFreight = (address: Address) => ({ ...address, trans_money: book.freightTo(address) });

  academy.get('api/Address/getAddressList', ({ page, isLearner }) => ({
    addressList: isLearner ? page(book.list) : [],
  }));
  learners.get('api/Address/getAddressById', ({ number }) => withFreight(book.find(number('addressId'))));
  academy.get('api/Address/getDefaultAddress', ({ isLearner }) => {
    // For anybody but a learner no entry matches, and the answer is null.
    const address = book.list.find(({ isdefault }) => isLearner && isdefault === '1');
    return address ? withFreight(address) : null;
  });
  academy.get('api/Address/getReceiptOnlineInfo', ({ isLearner }) => (isLearner ? book.contact : null));

  learners.post('api/Address/addAddress', call => ({ addressId: book.save(0, read(call)) }));
  learners.post('api/Address/modifyAddress', call => {
    // An id of 0 has to stop here, because `save` would take it as a request for a new address.
    const id = call.number('addressId') || fail(404, '该地址不存在');
    return { addressId: book.save(id, read(call)) };
  });
  learners.post('api/Address/modifyAddressDefault', ({ number }) => {
    book.makeDefault(number('addressId'));
    return null;
  });
  learners.post('api/Address/deleteAddress', ({ number }) => {
    book.remove(number('addressId'));
    return null;
  });
};
