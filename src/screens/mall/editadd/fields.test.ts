/*
 * Checks which complaint an address gets first, and what is kept of a typed phone number.
 */
import { complaintAbout, fieldsOf, phoneDigits, placeOf } from './fields';

/**
 * 东莞市 has no districts, so an address there is whole without an area.
 */
const regions = [
  {
    id: 44,
    name: '广东省',
    child: [
      { id: 4401, name: '广州市', child: [{ id: 440102, name: '越秀区' }] },
      { id: 4419, name: '东莞市' },
    ],
  },
];
const [guangdong] = regions;
const [guangzhou, dongguan] = guangdong.child;
/**
 * An address without fault; each row below lays its own fields over it, and {} leaves it as it is.
 */
const whole = {
  ...fieldsOf({ name: '禾苗', mobile: '13800138000', address: '文三路' }),
  ...placeOf([guangdong, guangzhou, ...guangzhou.child!]),
};

test.each([
  [{}, undefined],
  [{ name: '   ', mobile: '' }, '收货人不能为空'],
  [{ mobile: '' }, '联系方式不能为空'],
  [{ mobile: '12800138000' }, '手机号码有误，请重填'],
  [{ area: '' }, '所在地区不能为空'],
  [fieldsOf({ name: '禾苗', mobile: '13800138000' }), '所在地区不能为空'],
  [placeOf([guangdong, dongguan]), undefined],
  [{ address: ' ' }, '详细地址不能为空'],
])('%j: %s', (fields, complaint) => {
  expect(complaintAbout({ ...whole, ...fields }, regions)).toBe(complaint);
});

// parseFloat drops the leading zero of '01' and finds no number in 'x'.
test('of a number that is typed only digits stay', () => {
  expect(['138 ', '01', '138 0013 8000', 'x', ''].map(phoneDigits)).toEqual(['138', '1', '13800138000', '', '']);
});
