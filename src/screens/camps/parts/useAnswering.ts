import { CONST } from '@/base/CONST';
import { emit } from '@/services/events';
import { send, type RequestParams } from '@/services/request';
import { useSubmit } from './useSubmit';

/** Sends what an assistant answers. The inbox reads its list anew at once. */
export function useAnswering(key: string) {
  const { busy, submit } = useSubmit(key);
  const answer = (url: string, fields: RequestParams, success: string) =>
    submit(
      () => send(url, fields),
      () => {
        CONST.WToast(success);
        emit('changeRaDom', '1');
      },
    );
  return { busy, submit: answer };
}
