/*
 * Checks through the web interface that the coin and point histories add up to the balances on the
 * mall's front page. The sums are taken before and after a withdrawal and an order, so both the
 * earlier rows and the new ones are covered. All requests go to one academy, whose state carries
 * over from step to step.
 */
import { createAcademy } from '../app';

const academy = createAcademy();

/**
 * The large page size is there to get a whole ledger at once; a cut list would not add up.
 */
const ask = async (path: string) =>
  (await academy.request(`http://phone.test/app/api/${path}?token=sample-user-token&pageSize=500`)).json();
const post = async (path: string, fields: Record<string, string>) => {
  const body = new FormData();
  for (const [name, value] of Object.entries({ token: 'sample-user-token', ...fields })) body.append(name, value);
  return (await academy.request(`http://phone.test/app/api/${path}`, { method: 'POST', body })).json();
};

/** What the two ledgers add up to, beside the balances. */
async function sums() {
  const { integral, profit } = (await ask('Integral/integralMall')).data;
  const coins: { money: string }[] = (await ask('Integral/profitList')).data.list;
  const points: { num: number; type: number }[] = (await ask('Integral/integralList')).data.list;
  // Adding whole cents keeps the rounding errors of decimal fractions out of the sum.
  const cents = coins.reduce((sum, { money }) => sum + Math.round(Number(money) * 100), 0);
  return {
    balances: [Number(profit), integral],
    ledgers: [cents / 100, points.reduce((sum, { num, type }) => sum + (type === 1 ? num : -num), 0)],
  };
}

test('ledgers add up to the balances, also after something was spent', async () => {
  const before = await sums();
  expect(before.ledgers).toEqual(before.balances);
  expect((await post('Withdraw/withdraw', { bankId: '1', money: '10.10' })).code).toBe(200);
  const order = { skuids: '3131', itemnums: '1', paytype: '1', addressid: '1' };
  expect((await post('Order/addOrder', order)).code).toBe(200);
  const after = await sums();
  expect(after.ledgers).toEqual(after.balances);
  expect(after.balances).toEqual([before.balances[0] - 10.1, before.balances[1] - 180]);
});
