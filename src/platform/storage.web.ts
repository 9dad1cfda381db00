/**
 * Keeps all keys, tokens among them, in the browser's `localStorage`; the functions are async, so
 * a throw reaches callers as a rejection.
 */
export async function getItem(key: string): Promise<string | null> {
  return localStorage.getItem(key);
}

export async function setItem(key: string, value: string): Promise<void> {
  localStorage.setItem(key, value);
}

export async function getAllKeys(): Promise<string[]> {
  return Object.keys(localStorage);
}

export async function removeItems(keys: readonly string[]): Promise<void> {
  for (const key of keys) localStorage.removeItem(key);
}
