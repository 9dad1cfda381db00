/*
 * Finds out whether a newer native version or a newer script exists, and carries out the update. A
 * check asks for the review record, compares native versions, and reads the script manifest only
 * when no newer native version is found. Either finding becomes the single `offer` from which the
 * dialog is built, except that a forced script is fetched without a dialog and kept for a restart.
 * The `now` ref holds the flags that block further checks and downloads at once, while the state
 * drives the drawing.
 */
import { useRef, useState } from 'react';

import { usePackageUpdate } from '@/services/packageUpdate';
import { getWxInfo, type WxInfo } from '@/services/reviewFlag';
import { mallApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { settings } from '@/base/settings';
import { deviceInfo } from '@/platform/device';
import { phone } from '@/platform/os';
import { scriptUpdate, type ScriptPackage } from '@/platform/scriptUpdate';
import { CONST } from '@/base/CONST';
import { firstSet, isNewerVersion, isRecord, same, textOf } from '@/base/text';

/**
 * In milliseconds. When it runs out, the check goes on as if the app were not under review.
 */
const REVIEW_LIMIT = 5000;
const FOCUS_PAUSE = 600_000;

/** The oldest native versions that can run a new script. */
const SCRIPT_MINIMUM = { android: '1.0.6', ios: '1.0.5' };

type NativeVersion = { version?: unknown; url?: unknown; update_desc?: unknown; is_force_update?: number | string };

/**
 * Every field may be missing, since the manifest is fetched JSON; `applicablePackage` turns it
 * into a complete package.
 */
export type ScriptManifest = Partial<Omit<ScriptPackage, 'update'>> & {
  enabled?: unknown;
  minAppVersion?: string;
  version?: string;
  is_force_update?: number | string;
};

/** The script package that a manifest offers to this installation; nothing where it does not apply. */
export function applicablePackage(manifest: ScriptManifest | null, installed: string, running: string) {
  // Only the literal false switches a manifest off; 0 or a missing field does not.
  if (!manifest || manifest.enabled === false) return null;
  const { hash, updateUrl, version, minAppVersion } = manifest;
  // The manifest's own minimum replaces the platform's: with 1.0.8, an installed 1.0.7 is refused
  // and 1.0.10 passes.
  if (isNewerVersion(minAppVersion || SCRIPT_MINIMUM[phone.os], installed)) return null;
  if (!hash || !updateUrl) return null;
  if (running && running === hash) {
    console.log('当前热更新已是最新版本');
    return null;
  }
  const info: ScriptPackage = {
    update: true,
    hash,
    name: manifest.name || version || hash,
    description: manifest.description || '发现新的热更新内容',
    metaInfo: manifest.metaInfo ?? {},
    updateUrl,
    updateUrls: manifest.updateUrls ?? [],
    diffUrl: manifest.diffUrl ?? '',
    diffUrls: manifest.diffUrls ?? [],
    pdiffUrl: manifest.pdiffUrl ?? '',
    pdiffUrls: manifest.pdiffUrls ?? [],
  };
  return info;
}

/**
 * An unreadable hash becomes an empty string, which equals no package's hash, so a failed read
 * leads to an offer and not to the end of the check.
 */
function runningHash(): string {
  try {
    return scriptUpdate.hash();
  } catch {
    console.log('读取当前热更新版本失败');
    return '';
  }
}

/** Reads the manifest past every cache. No token travels with it. */
async function readManifest(): Promise<ScriptManifest | null> {
  const address = settings.scriptManifest[phone.os];
  const response = await fetch(`${address}${address.includes('?') ? '&' : '?'}t=${Date.now()}`, {
    headers: { Accept: 'application/json' },
  });
  // A network error or malformed JSON rejects instead of giving null; `checkHotUpdate` catches it.
  if (response.ok) return response.json();
  console.log('OSS热更新描述文件请求失败', response.status);
  return null;
}

/** The academy's word on whether this version is under review: asked for once, and not waited for without end. */
function useReviewRecord() {
  const known = useRef<WxInfo>({});
  // The question under way, shared by checks that overlap.
  const asking = useRef<Promise<WxInfo | null>>(undefined);
  const ask = () =>
    new Promise<WxInfo | null>(resolve => {
      // A promise settles once, so the reply's later `resolve` changes nothing for this caller,
      // yet the reply is still stored in `known`.
      const limit = setTimeout(() => resolve(null), REVIEW_LIMIT);
      getWxInfo().then(reply => {
        clearTimeout(limit);
        if (isOk(reply)) known.current = isRecord(reply?.data) ? reply.data : {};
        resolve(isOk(reply) ? known.current : null);
      });
    }).finally(() => {
      // Cleared after an answer and after the time limit alike, so that a later check can ask
      // anew.
      asking.current = undefined;
    });
  return (): Promise<WxInfo | null> => {
    // The presence of the field ends the asking, not its value: 0 is a final answer too.
    if ('is_examine' in known.current) return Promise.resolve(known.current);
    asking.current ??= ask();
    return asking.current;
  };
}

/**
 * `script` tells the two kinds apart; a native offer carries `address` instead.
 */
type Offer = { version: string; description: string; optional: boolean; address?: string; script?: ScriptPackage };

/** Looks for a new native version, then for a new script, and brings whichever the user takes. */
export function useAppUpdate() {
  const getVersionInfo = useReviewRecord();
  const native = usePackageUpdate();
  const [offer, setOffer] = useState<Offer>();
  const [scriptProgress, setScriptProgress] = useState<number>();
  const [hotUpdateReadyHash, setReadyHash] = useState('');
  // What a check has to know at once, not at the next drawing.
  const now = useRef({ downloading: false, readyHash: '', lastFocusCheck: 0 });

  const startHotUpdate = async (info: ScriptPackage, silent = false) => {
    if (now.current.downloading) return;
    // Set before the first await, so a second press cannot start a parallel download.
    now.current.downloading = true;
    if (!silent) setScriptProgress(0);
    try {
      const stored = await scriptUpdate.download(info, report => {
        const received = firstSet(report, ['received', 'receivedBytes', 'bytesWritten', 'downloaded']) ?? 0;
        const total = firstSet(report, ['total', 'totalBytes', 'contentLength']) ?? 0;
        // Without a total there is no share to show, and dividing by 0 is avoided; 250 of 1000
        // gives 0.25, and more than the total stays at 1.
        if (!silent && total > 0) setScriptProgress(Math.min(received / total, 1));
      });
      // Another package than the one announced must never run.
      if (!stored || stored !== info.hash) throw new Error('no such package');
      if (silent) {
        await scriptUpdate.switchLater(stored);
        // The ref stops the next check immediately; the state beside it makes the page show the
        // restart notice.
        now.current.readyHash = stored;
        setReadyHash(stored);
      } else {
        await scriptUpdate.switchNow(stored);
      }
    } catch {
      // A failed switch ends here too, not only a failed download.
      CONST.WToast('热更新下载失败');
    } finally {
      // The offer itself stays, so the user can try again from the same dialog.
      setScriptProgress(undefined);
      now.current.downloading = false;
    }
  };

  /** Tells whether there is a new script, which it offers or fetches. */
  const checkHotUpdate = async (installed: string): Promise<boolean> => {
    // Spares the request where the native app is too old for scripts in general; the manifest's
    // own minimum is checked after it is read.
    if (isNewerVersion(SCRIPT_MINIMUM[phone.os], installed)) return false;
    try {
      const manifest = await readManifest();
      const info = applicablePackage(manifest, installed, runningHash());
      if (!info) {
        if (manifest) console.log('OSS热更新描述文件未通过校验');
        return false;
      }
      // Unlike a native version, a script is forced only by an explicit 1; a missing field leaves
      // it optional.
      const forced = Number(manifest?.is_force_update) === 1;
      setOffer(
        forced ? undefined : { version: info.name, description: info.description, optional: true, script: info },
      );
      // Not awaited: the check ends while the package is still coming, and `startHotUpdate` deals
      // with its own failures.
      if (forced) startHotUpdate(info, true);
      return true;
    } catch (error) {
      console.log('OSS热更新检查异常', error);
      return false;
    }
  };

  const checkUpdate = async () => {
    if (now.current.downloading || now.current.readyHash) return;
    const review = await getVersionInfo();
    // No record within the limit gives NaN here, so the check goes on.
    if (Number(review?.is_examine) === 1) {
      console.log('审核模式，跳过版本及热更新检查');
      return;
    }
    const platform = phone.os === 'android' ? 'Android' : 'Ios';
    const reply = await getFetch<NativeVersion>(mallApi.version2, { platform }, () => {});
    // A failed reply leaves an earlier offer as it is.
    if (!isOk(reply)) return;
    const { version, url, update_desc, is_force_update } = reply.data ?? {};
    const { version: installed } = await deviceInfo();
    if (isNewerVersion(textOf(version), installed)) {
      const optional = same(is_force_update, 0);
      setOffer({ version: textOf(version), description: textOf(update_desc), optional, address: textOf(url) });
    } else if (!(await checkHotUpdate(installed))) {
      // Neither kind was found, so an offer from an earlier check is withdrawn.
      setOffer(undefined);
    }
  };

  /** Coming back to the tab looks again, not more often than every ten minutes. */
  const checkUpdateOnFocus = () => {
    // `??` skips only null and undefined, so a progress of 0 already counts as busy.
    const busy = offer ?? scriptProgress ?? native.progress;
    if (busy !== undefined || Date.now() - now.current.lastFocusCheck < FOCUS_PAUSE) return;
    // Noted before the check, so one that fails uses up the pause as well. Direct calls of
    // `checkUpdate` neither heed nor renew it.
    now.current.lastFocusCheck = Date.now();
    checkUpdate();
  };

  const restartForHotUpdate = async () => {
    try {
      // On failure the hash is kept, and the restart can be asked for again.
      await scriptUpdate.switchNow(hotUpdateReadyHash);
    } catch {
      console.log('切换热更新版本失败');
      CONST.WToast('重启更新失败，请稍后重试');
    }
  };

  return {
    getVersionInfo,
    checkUpdate,
    checkUpdateOnFocus,
    hotUpdateReadyHash,
    restartForHotUpdate,
    /** What the update dialog shows; nothing while there is no offer. */
    dialog: offer && {
      version: offer.version,
      description: offer.description,
      progress: offer.script ? scriptProgress : native.progress,
      // A script offer is downloaded visibly and started at once; a native one goes to the package
      // updater with its address.
      onUpdate: () => (offer.script ? startHotUpdate(offer.script) : native.update(offer.address ?? '')),
      onClose: offer.optional ? () => setOffer(undefined) : undefined,
    },
  };
}
