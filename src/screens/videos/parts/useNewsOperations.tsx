/*
 * Keeps the id of one article, for which it shows a sheet to pin or delete it. The screen calls
 * `open` with an id and has to render `sheet` itself. After a successful request the sheet closes
 * and `onDone` runs.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { same } from '@/base/text';
import { mediaApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { ActionSheet } from '@/ui/ActionSheet';
import { confirm } from '@/ui/confirm';

import type { Id } from '@/services/routeTypes';

const DELETE = 1;
const PIN = 2;

const asksToDelete = () => confirm('删除', '删除该条早报内容后，将不在显示该条内容，您是否还要继续删除吗？');

/** What the editors of the morning news do with an article; `onDone` then reads the list anew. */
export function useNewsOperations(onDone: () => void) {
  const [chosen, setChosen] = useState<Id>();
  const once = useBusy();
  // Each render makes these handlers anew, so `chosen` stays the article that was pressed, even
  // after the waits below.
  const operate = (type: typeof DELETE | typeof PIN) => () =>
    once(
      async () => {
        if (type === DELETE && !(await asksToDelete())) return;
        // On failure the choice stays and `onDone` isn't called.
        if (!(await send(mediaApi.setOperate, { newsId: chosen, type }))) return;
        CONST.WToast(type === PIN ? '置顶成功！' : '删除成功！');
        // By now the sheet may be open for another one.
        setChosen(now => (same(now, chosen) ? undefined : now));
        onDone();
      },
      { of: chosen },
    );
  const sheet = (
    <ActionSheet
      isShow={chosen !== undefined}
      hide={() => setChosen(undefined)}
      actions={[
        { title: '置顶', icon: 'arrow-up-circle-outline', onPress: operate(PIN) },
        { title: '删除', icon: 'trash-outline', color: 'red', onPress: operate(DELETE) },
      ]}
    />
  );
  return { open: setChosen, sheet };
}
