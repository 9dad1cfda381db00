import { nativeModule, onNativeEvent } from './nativeModule';

/** What the update client has to know of a new script package. */
export type ScriptPackage = {
  update: true;
  hash: string;
  name: string;
  description: string;
  metaInfo: object;
  updateUrl: string;
  updateUrls: string[];
  diffUrl: string;
  diffUrls: string[];
  pdiffUrl: string;
  pdiffUrls: string[];
};

type Client = {
  isFirstTime(): boolean;
  markSuccess(): void;
  currentVersion(): string;
  currentHash(): string;
  download(info: ScriptPackage): Promise<string | undefined>;
  switchNow(hash: string): Promise<void>;
  switchLater(hash: string): Promise<void>;
};

const client = () => nativeModule<Client>('ScriptUpdate');

/** The phone build's own client for new versions of the script. */
export const scriptUpdate = {
  /** Without this the client takes a new script back at the next start. */
  confirmFirstRun(): void {
    if (client()?.isFirstTime?.()) client()?.markSuccess?.();
  },
  /** The version in use, as a text; empty for the script that came with the app. */
  version: (): string => String(client()?.currentVersion?.() ?? ''),
  hash: (): string => String(client()?.currentHash?.() ?? ''),
  /** Yields the hash of what was stored; nothing when that failed. */
  async download(info: ScriptPackage, progress: (report: Record<string, number>) => void) {
    const silent = client() ? onNativeEvent('ScriptUpdate', 'ScriptUpdateProgress', progress) : () => {};
    try {
      return await client()?.download?.(info);
    } finally {
      silent();
    }
  },
  /** Starts the app anew with that script. */
  switchNow: async (hash: string) => client()?.switchNow?.(hash),
  /** Uses that script from the next start on. */
  switchLater: async (hash: string) => client()?.switchLater?.(hash),
};
