import { getItem, removeItems, setItem } from '@/platform/storage';

const KEY = 'searchHistory';

/** What was searched on this device, newest first. Anything but a list of texts counts as nothing. */
export async function storedSearches(): Promise<string[]> {
  try {
    const stored: unknown = JSON.parse((await getItem(KEY)) ?? '[]');
    return Array.isArray(stored) && stored.every(text => typeof text === 'string') ? stored : [];
  } catch {
    return [];
  }
}

/** Puts a text in front, as it was typed; also an empty one. Yields the whole list. */
export async function storeSearch(text: string): Promise<string[]> {
  const searches = [text, ...(await storedSearches()).filter(entry => entry !== text)];
  await setItem(KEY, JSON.stringify(searches)).catch(() => {});
  return searches;
}

export const forgetSearches = () => removeItems([KEY]).catch(() => {});
