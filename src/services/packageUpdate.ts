import { useSyncExternalStore } from 'react';

import { settings } from '@/base/settings';
import { download, folders } from '@/platform/files';
import { canOpenAddress, openAddress } from '@/platform/links';
import { nativeModule } from '@/platform/nativeModule';
import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { messageOf } from '@/base/text';

type Installer = { startAutoInstall(request: string): Promise<unknown> };

const PACKAGE = 'qinghelanzhou_release.apk';

async function openStore() {
  try {
    if (await canOpenAddress(settings.appStorePage)) await openAddress(settings.appStorePage);
  } catch (error) {
    console.log('The app store could not be opened', error);
  }
}

async function install(file: string) {
  // The installer wants a file's name, not an address.
  const path = file.replace(/^file:\/\//, '');
  try {
    await nativeModule<Installer>('CustomAutoInstallModule')?.startAutoInstall?.(JSON.stringify({ path }));
  } catch (error) {
    CONST.WToast(messageOf(error));
  }
}

// Several screens offer the package, but there is one file: whoever asks while it is on its way sees how far it is.
let progress: number | undefined;
const watchers = new Set<() => void>();

function setProgress(value: number | undefined) {
  progress = value;
  watchers.forEach(watcher => watcher());
}

function watch(watcher: () => void) {
  watchers.add(watcher);
  return () => void watchers.delete(watcher);
}

const getProgress = () => progress;

/** Brings a new native version: the package on Android, the store's page on iOS. */
async function update(address: string) {
  if (phone.os === 'ios') return openStore();
  if (CONST.isNull(address) || progress !== undefined) return;
  setProgress(0);
  const path = `${folders.app}/${PACKAGE}`;
  const { status } = await download(address, path, ({ received, total }) =>
    setProgress(total > 0 ? Math.round((received / total) * 100) / 100 : 0),
  );
  setProgress(undefined);
  // Only a package that arrived whole may reach the system's installer.
  if (status === 200) await install(path);
  else CONST.WToast('安装包下载失败');
}

/** `progress` is a fraction while a package is on its way. */
export const usePackageUpdate = () => ({
  progress: useSyncExternalStore(watch, getProgress, getProgress),
  update,
});
