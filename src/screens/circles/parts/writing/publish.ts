import { CONST } from '@/base/CONST';
import { confirm } from '@/ui/confirm';

/** Whether something is written; tells it where nothing is. */
export function isWritten(content: string): boolean {
  const written = !!content.trim();
  if (!written) CONST.WToast('写下您需要展示发布的内容！');
  return written;
}

/** The last question before a text goes out. */
export const mayPublish = (): Promise<boolean> =>
  confirm('确认信息', '请确认发布内容是否有误，发布后所有同学都可以看到哦！');
