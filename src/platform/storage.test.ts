/** A phone whose keystore holds an account, and whose storage holds `stored`. */
async function phoneWith(stored: Record<string, string>) {
  // The storage module keeps its one-time check and its queue of keystore changes in module
  // variables, so each phone needs it loaded afresh. The keystore and files are required after the
  // reset too, so that test and storage share the same instances.
  jest.resetModules();
  const keystore = require('expo-secure-store');
  const files = require('@react-native-async-storage/async-storage');
  await files.clear();
  for (const [key, value] of Object.entries(stored)) await files.setItem(key, value);
  for (const key of ['userToken', 'userOpenid']) await keystore.setItemAsync(key, 'old');
  return { files, storage: require('./storage') as typeof import('./storage') };
}

test('the account lies in the keystore, behind the same functions as every other key', async () => {
  // With `isFirst` stored, the check for a new installation returns early and the old tokens stay.
  const { files, storage } = await phoneWith({ isFirst: 'false' });
  await storage.setItem('userToken', 'new');
  expect([await storage.getItem('userToken'), await files.getItem('userToken')]).toEqual(['new', null]);
  expect((await storage.getAllKeys()).sort()).toEqual(['isFirst', 'userOpenid', 'userToken']);
  await storage.removeItems(await storage.getAllKeys());
  expect(await storage.getAllKeys()).toEqual([]);
});

test('on a locked iPhone the account can be read, also in place of an entry that could not', async () => {
  const { storage } = await phoneWith({ isFirst: 'false' });
  const keystore = require('expo-secure-store');
  // As on iPhones: to write over an entry changes nothing but its value.
  const protection = new Map([['userToken', 'WHEN_UNLOCKED']]);
  const { deleteItemAsync, setItemAsync } = keystore;
  jest.spyOn(keystore, 'deleteItemAsync').mockImplementation(async (key: any) => {
    protection.delete(key);
    await deleteItemAsync(key);
  });
  jest.spyOn(keystore, 'setItemAsync').mockImplementation(async (key: any, value: any, options: any) => {
    // An entry gets its protection only when there is none, so `userToken` stays at
    // `WHEN_UNLOCKED` unless it is deleted first.
    if (!protection.has(key)) protection.set(key, options.keychainAccessible);
    await setItemAsync(key, value);
  });
  // Not awaited, so the read below overlaps the write. Both wait for the same check, and the
  // write, being first, has queued its change before the read looks at the queue.
  const written = storage.setItem('userToken', 'new');
  // Whoever reads meanwhile never finds the phone without an account.
  expect([await storage.getItem('userToken'), protection.get('userToken')]).toEqual(['new', 'AFTER_FIRST_UNLOCK']);
  await written;
});

test('a new installation does not find the account of the old one', async () => {
  const { storage } = await phoneWith({});
  expect([await storage.getItem('userToken'), await storage.getItem('userOpenid')]).toEqual([null, null]);
});
