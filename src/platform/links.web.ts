import { called } from './standIns';

export async function canOpenAddress(address: string): Promise<boolean> {
  return called('Links', 'canOpen', [address], true) !== false;
}

export async function openAddress(address: string): Promise<void> {
  called('Links', 'open', [address]);
  // Anything else ("tel:", "app-settings:") belongs to a phone; a browser would only complain.
  if (/^https?:\/\//i.test(address)) window.open(address, '_blank', 'noopener');
}

export async function openAppSettings(): Promise<void> {
  called('Links', 'openAppSettings', []);
}
