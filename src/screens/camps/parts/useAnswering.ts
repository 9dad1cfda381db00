import { CONST } from '@/base/CONST';
import { emit, type AppEvents } from '@/services/events';
import { send, type RequestParams } from '@/services/request';
import { useSubmit } from './useSubmit';

/** Sends what an assistant answers to that `letter`. The inbox reads its list anew at once. */
export function useAnswering(key: string, letter: AppEvents['changeRaDom']) {
  const { busy, submit } = useSubmit(key);
  const answer = (url: string, fields: RequestParams, success: string) =>
    submit(
      () => send(url, fields),
      () => {
        CONST.WToast(success);
        emit('changeRaDom', letter);
      },
    );
  return { busy, submit: answer };
}
