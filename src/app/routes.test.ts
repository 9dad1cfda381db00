import { readdirSync } from 'node:fs';

test('no two areas name a screen the same', () => {
  const areas = readdirSync(`${__dirname}/../screens`).map(area => require(`@/screens/${area}/routes`));
  const tables = areas.flatMap(area => Object.keys(area).map(key => (key.endsWith('Routes') ? area[key] : {})));
  const names = tables.flatMap(Object.keys);
  expect(names).toContain('Login');
  expect(names.filter((name, place) => names.indexOf(name) !== place)).toEqual([]);
});
