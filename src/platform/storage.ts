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

const ready = () => (checked ??= forgetOldAccount().catch(() => {}));

export async function getItem(key: string): Promise<string | null> {
  await ready();
  if (!isSecret(key)) return AsyncStorage.getItem(key);
  // A keystore can refuse, as it does on a locked phone. Nobody is signed in then.
  return SecureStore.getItemAsync(key).catch(() => null);
}

export async function setItem(key: string, value: string): Promise<void> {
  await ready();
  if (isSecret(key)) await SecureStore.setItemAsync(key, value);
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
  for (const key of keys.filter(isSecret)) await SecureStore.deleteItemAsync(key);
}
