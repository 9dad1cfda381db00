import { openAddress } from '@/platform/links';
import { getItem } from '@/platform/storage';
import { addressAsRead } from '@/platform/webAddress';
import { settings } from '@/base/settings';
import { isRecord } from '@/base/text';
import { emit } from './events';
import { frontScreen } from './frontScreen';
import { navigationRef, openAbove, openRoute, unlessUnsaved } from './navigation';

// Where a tap on something of the academy's leads: a web address, or JSON that names a screen.

export const isWebTarget = (text: string): boolean => /^https?:\/\//i.test(text);

/** Whether an address, as a browser reads it, begins with one of the settings. */
const begins = (href: string, base: string) => href.startsWith(addressAsRead(base)?.href ?? base);

/**
 * An address of the academy's own pages with the open id of who comes, after `fields`; any other as it is.
 * A link that begins like one of them may lead elsewhere ("…/web/../oss/"), so it counts as a browser reads it; to some
 * servers "%2f" and "%5c" are slashes, too. The viewer of documents hands on what it gets to whoever keeps them.
 */
export async function withOpenId(address: string, fields = ''): Promise<string> {
  const { href = '', pathname = '' } = addressAsRead(address) ?? {};
  const isOwn = begins(href, settings.wapserver) && !begins(href, settings.officeViewer) && !/%(2f|5c)/i.test(pathname);
  const openid = isOwn && (await getItem('userOpenid'));
  if (!openid) return address;
  const page = href.split('#', 1)[0];
  const login = `${page.includes('?') ? '&' : '?'}${fields}token=${encodeURIComponent(openid)}`;
  return page + login + href.slice(page.length);
}

/** Opens an address in the system's browser, if that can. The academy's own pages learn who comes. */
async function openWebTarget(address: string): Promise<void> {
  await openAddress(await withOpenId(address, 'pt=app&')).catch(() => {});
}

/** The record that a target's text holds; nothing where it holds none. */
export function parseTarget(text: string | null | undefined): Record<string, unknown> | undefined {
  try {
    const target: unknown = JSON.parse(text ?? '');
    return isRecord(target) ? target : undefined;
  } catch {
    return undefined;
  }
}

/** Opens the screen that a target names. A web address and any other text open nothing. */
export function openRouteTarget(
  text: string | null | undefined,
  open: (path: string, arg: object) => void = openRoute,
) {
  const { path, arg } = parseTarget(text) ?? {};
  if (typeof path === 'string' && path) open(path, isRecord(arg) ? arg : {});
}

/** Opens either kind of target. */
export async function openTarget(text: string, open?: (path: string, arg: object) => void): Promise<void> {
  if (isWebTarget(text)) await openWebTarget(text);
  else openRouteTarget(text, open);
}

const RETRIES = 20;
const RETRY_TIME = 250;

/** Whoever presses a notification while something is open did not ask to lose that, and wants to read what is new. */
function openNotified(path: string, arg: object): void {
  unlessUnsaved(path, () => {
    const front = frontScreen();
    openAbove(path, arg);
    if (frontScreen() === front) emit('screenNoticed', front);
  });
}

/** A notification that starts the app comes before there is anything to navigate in. */
function openWhenReady(path: string, arg: object, retries = RETRIES): void {
  if (navigationRef.isReady()) openNotified(path, arg);
  else if (retries > 0) setTimeout(() => openWhenReady(path, arg, retries - 1), RETRY_TIME);
}

type Notification = { type?: number | string; notice_id?: number | string; url?: string };

/** Opens what a notification is about: a notice (type 0), or a target (type 1). */
export async function openNotification(payload?: (Notification & { extras?: Notification }) | null): Promise<void> {
  const { type, notice_id, url } = payload?.extras ?? payload ?? {};
  if (String(type) === '0' && notice_id) openWhenReady('MsgDetail', { id: notice_id });
  if (String(type) !== '1' || !url) return;
  const target = String(url);
  if (!isWebTarget(target) && !parseTarget(target)) console.log('Umeng notification route parse failed');
  await openTarget(target, openWhenReady);
}
