import { useEffect, useEffectEvent, useRef, useState } from 'react';

import {
  deleteFile,
  download,
  exists,
  folders,
  moveFile,
  readBase64,
  writeBase64,
  type Progress,
} from '@/platform/files';
import { phone } from '@/platform/os';
import { takeStored } from '@/services/openStored';
import { cacheName, normalizePdfUri } from './pdfAddress';

type Document = {
  /** What the viewer shows; empty while there is nothing to show. */
  pdf: string;
  /** The document's address; empty when there is none. */
  remotePdf: string;
  isPreparing: boolean;
  loadError: string;
  /** In per cent. */
  downloadProgress: number;
};

const getPdfCachePath = (address: string) => `${folders.cache}/${cacheName(address)}`;

// Names are short enough for two addresses to share one, so each document's own lies beside it.
const labelOf = (path: string) => `${path}.address`;

const isCached = async (path: string, address: string) =>
  (await exists(path)) && (await readBase64(labelOf(path)).catch(() => '')) === btoa(address);

/** Loads a document into the cache, where it is whole or not at all. */
async function fetchInto(path: string, address: string, report: (progress: Progress) => void, signal: AbortSignal) {
  const part = `${path}.${Date.now()}`;
  try {
    const { status } = await download(address, part, report, signal);
    if (signal.aborted || status < 200 || status > 299) throw new Error(`Status ${status}`);
    // A label never stands beside another's document.
    await deleteFile(labelOf(path));
    await moveFile(part, path);
    await writeBase64(labelOf(path), btoa(address));
  } catch (error) {
    await deleteFile(part).catch(() => {});
    throw error;
  }
}

/**
 * Finds the document to show: the given one, or else the one that another screen has left on the
 * device. Android shows it from the cache, the iOS viewer loads the address itself.
 */
export function usePdf(fileAddress?: string) {
  const [document, setDocument] = useState<Document>({
    pdf: '',
    remotePdf: '',
    isPreparing: true,
    loadError: '',
    downloadProgress: 0,
  });
  // The latest preparation. Closing the screen ends it.
  const running = useRef(new AbortController());

  const preparePdfSource = async (address: unknown) => {
    running.current.abort();
    const run = (running.current = new AbortController());
    const show = (change: Partial<Document>) => {
      if (!run.signal.aborted) setDocument(shown => ({ ...shown, ...change }));
    };
    const remotePdf = normalizePdfUri(address);
    if (!remotePdf) return show({ pdf: '', remotePdf, isPreparing: false, loadError: 'PDF地址无效' });
    const android = phone.os === 'android';
    show({ pdf: android ? '' : remotePdf, remotePdf, isPreparing: android, loadError: '', downloadProgress: 0 });
    if (!android) return;
    try {
      const path = getPdfCachePath(remotePdf);
      const report = ({ received, total }: Progress) => {
        if (total > 0) show({ downloadProgress: Math.min(100, Math.round((received / total) * 100)) });
      };
      if (!(await isCached(path, remotePdf))) await fetchInto(path, remotePdf, report, run.signal);
      show({ pdf: path, isPreparing: false, downloadProgress: 100 });
    } catch {
      show({ isPreparing: false, loadError: 'PDF下载失败，请检查网络后重试' });
    }
  };

  const open = useEffectEvent(async ({ signal }: AbortController) => {
    const address = fileAddress || (await takeStored('file_address'));
    if (signal.aborted) return;
    if (address) await preparePdfSource(address);
    else setDocument(shown => ({ ...shown, isPreparing: false, loadError: '未获取到PDF地址' }));
  });
  useEffect(() => {
    open(running.current);
    return () => running.current.abort();
  }, []);

  const retryPdf = async () => {
    const { signal } = running.current;
    await deleteFile(getPdfCachePath(document.remotePdf)).catch(() => {});
    if (!signal.aborted) await preparePdfSource(document.remotePdf);
  };
  /** The viewer can't open what it got. */
  const fail = () => setDocument(shown => ({ ...shown, pdf: '', loadError: 'PDF加载失败，请重新加载' }));

  return { ...document, retryPdf, fail };
}
