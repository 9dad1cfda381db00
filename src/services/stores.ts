import { phone } from '@/platform/os';
import { getItem, setItem } from '@/platform/storage';

/** Consent to the privacy policy, as the device key `protocol` holds it. */
export const AGREED = 'agreenment';

/** A list of searches with a new one in front; no text stands in it twice. */
const withSearch = (searches: string[], text: string): string[] =>
  [text, ...searches].filter((entry, i, all) => entry && all.indexOf(entry) === i);

type StackRoute = { key: string; name: string; params?: object };

export const appStores = {
  storeUser: {
    userToken: undefined as string | undefined,
    /** Settles when the token is stored, or can't be. */
    setUser(token: string) {
      appStores.storeUser.userToken = token;
      return setItem('userToken', token).catch(() => {});
    },
  },
  storeProtocol: {
    protocol: undefined as string | undefined,
    setProtocol(value: string) {
      appStores.storeProtocol.protocol = value;
      setItem('protocol', value).catch(() => {});
    },
  },
  /** Searches of the Q&A, newest first, kept until the app ends. */
  storeSearch: {
    searchVal: [] as string[],
    changeVal(text: string) {
      appStores.storeSearch.searchVal = withSearch(appStores.storeSearch.searchVal, text);
    },
    deleteVal() {
      appStores.storeSearch.searchVal = [];
    },
  },
  /** The same for the cases. */
  storeYaSearch: {
    searchYaVal: [] as string[],
    changeVal(text: string) {
      appStores.storeYaSearch.searchYaVal = withSearch(appStores.storeYaSearch.searchYaVal, text);
    },
    deleteVal() {
      appStores.storeYaSearch.searchYaVal = [];
    },
  },
  storeNav: {
    navigation: [] as StackRoute[],
    setNavigation(routes: StackRoute[]) {
      appStores.storeNav.navigation = routes;
    },
  },
};

export async function setPrivacyAgreed(): Promise<void> {
  appStores.storeProtocol.setProtocol(AGREED);
  await setItem('protocol', AGREED);
}

/** Whether the privacy policy was accepted. Android's own layer asks before the app starts, so there this records it. */
export async function isPrivacyAgreed(): Promise<boolean> {
  if (phone.os === 'ios') return hasConsent();
  // For the next start alone: a phone without room for it opens the app all the same.
  await setPrivacyAgreed().catch(() => {});
  return true;
}

/** Whether consent is on record: before that no device data leaves the phone. */
export const hasConsent = async (): Promise<boolean> => (await getItem('protocol')) === AGREED;
