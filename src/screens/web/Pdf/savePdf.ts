import { hasDocument, openDocument, saveDocument } from '@/platform/documents';
import { deleteFile, download, folders, type Progress } from '@/platform/files';

function freeName(): string {
  let number = Math.floor(Math.random() * 1000);
  while (hasDocument(`${number}.pdf`)) number++;
  return `${number}.pdf`;
}

/** Saves a copy of a document where the user finds it, and shows it. Yields the copy's name. */
export async function savePdf(address: string, report: (progress: Progress) => void): Promise<string> {
  const name = freeName();
  const path = `${folders.cache}/${name}`;
  const { status } = await download(address, path, report);
  if (status < 200 || status > 299) {
    await deleteFile(path);
    throw new Error('文档下载失败，请稍后重试');
  }
  await saveDocument(path);
  // The copy is there, also on a phone without a viewer.
  openDocument(path).catch(() => {});
  return name;
}
