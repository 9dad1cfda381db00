import { createAcademy } from '../app';

test('the evening punch opens with the morning’s, each counts once, and both make a day', async () => {
  const academy = createAcademy();
  const ask = async (path: string, form?: Record<string, string>) => {
    const body = new FormData();
    Object.entries({ token: 'sample-user-token', ...form }).forEach(([name, value]) => body.append(name, value));
    const address = `http://phone.test/app/api/${path}?token=sample-user-token`;
    return (await academy.request(address, form && { method: 'POST', body })).json();
  };
  const punch = async (punch_rule_id: string) => (await ask('Punch/punch', { punch_rule_id })).code;
  const { data: before } = await ask('Punch/calendar');
  expect([await punch('2'), await punch('1'), await punch('1')]).toEqual([400, 200, 400]);
  expect((await ask('Punch/punchIndex')).data.punchInfo).toMatchObject({ punch_rule_id: 2, is_punched: 0 });
  expect(await punch('2')).toBe(200);
  const { data: after } = await ask('Punch/calendar');
  expect(after.continue_num).toBe(before.continue_num + 1);
});
