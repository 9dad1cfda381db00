import { campApi } from '@/services/endpoints';
import { readDataUrl } from '@/services/binary';
import { getItem } from '@/platform/storage';

/** A QR code that the academy names, as data that `saveQrCode` takes; nothing when it can't be had. */
export async function fetchQrCode(address: string): Promise<string | undefined> {
  const token = await getItem('userToken');
  if (!token || !address) return undefined;
  const query = `path=${encodeURIComponent(address)}&token=${token}&tn=${Date.now()}&sign=${Date.now()}`;
  const picture = await readDataUrl(`${campApi.toRedirect}?${query}`);
  return picture?.replace('data:application/octet-stream;base64,', 'data:image/png;base64,');
}
