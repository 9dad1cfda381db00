import AsyncStorage from '@react-native-async-storage/async-storage';
import * as SecureStore from 'expo-secure-store';

/** Session tokens lie in the system's keystore; every other key in the app's own storage. */
const SECRETS = ['userToken', 'userOpenid'];

const isSecret = (key: string) => SECRETS.includes(key);

let checked: Promise<void> | undefined;

/** A keystore outlives the app on some phones: a new installation must not find the old account. */
async function forgetOldAccount() {
  if ((await AsyncStorage.getItem('isFirst')) !== null) return;
  for (const key of SECRETS) await SecureStore.deleteItemAsync(key);
}

/** The keystore's last change. Between an old entry and the new one there is none, so reading waits for it. */
let changing = Promise.resolve();

/** One change of the keystore after the other: what is removed now was not stored a moment later. */
function inTurn(task: () => Promise<void>): Promise<void> {
  const change = changing.then(task);
  changing = change.catch(() => {});
  return change;
}

/** A lesson goes on in the pocket, on a locked phone. An entry that is only overwritten keeps its old protection. */
const setSecret = (key: string, value: string) =>
  inTurn(async () => {
    await SecureStore.deleteItemAsync(key);
    await SecureStore.setItemAsync(key, value, { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK });
  });

const ready = () => (checked ??= forgetOldAccount().catch(() => {}));

export async function getItem(key: string): Promise<string | null> {
  await ready();
  if (!isSecret(key)) return AsyncStorage.getItem(key);
  await changing;
  // A keystore can refuse, as it does until a phone is first unlocked. Nobody is signed in then.
  return SecureStore.getItemAsync(key).catch(() => null);
}

export async function setItem(key: string, value: string): Promise<void> {
  await ready();
  if (isSecret(key)) await setSecret(key, value);
  else await AsyncStorage.setItem(key, value);
}

export async function getAllKeys(): Promise<string[]> {
  await ready();
  const keys = [...(await AsyncStorage.getAllKeys())];
  for (const key of SECRETS) {
    // One that can't be read is there.
    if ((await SecureStore.getItemAsync(key).catch(() => '')) !== null) keys.push(key);
  }
  return keys;
}

export async function removeItems(keys: readonly string[]): Promise<void> {
  await ready();
  await AsyncStorage.multiRemove(keys.filter(key => !isSecret(key)));
  await inTurn(async () => {
    for (const key of keys.filter(isSecret)) await SecureStore.deleteItemAsync(key);
  });
}
