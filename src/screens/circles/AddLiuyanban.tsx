/*
 * Lets a user write a message and sends it to the academy once it has been confirmed. The text
 * lives in local state, and useBusy gets the setter that marks the form as busy. After a success
 * the caller's refresh runs and this screen closes.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { isOne } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Screen } from '@/ui/Screen';
import { TextArea } from '@/ui/TextArea';
import { isWritten, mayPublish } from './parts/writing/publish';

import type { ScreenProps } from '@/services/routeTypes';

// A message to the professors
export default function WriteToProfessors({ route }: ScreenProps<'AddLiuyanban'>) {
  const { id, is_note, refresh } = route.params ?? {};
  const [content, setContent] = useState('');
  const [isSending, setIsSending] = useState(false);
  const once = useBusy(setIsSending);

  const submit = () =>
    once(async () => {
      // The text is checked first, so nobody is asked to confirm a blank message.
      if (!isWritten(content) || !(await mayPublish())) return;
      const message = { tid: id, type: isOne(is_note) ? 1 : 0, content, topicid: 0 };
      // A failed send ends here: the screen stays open with its text, ready for another try.
      if (!(await send(circleApi.addTopic, message))) return;
      CONST.WToast('提交成功！');
      refresh?.();
      // Closes by this route's own key, not whichever screen is on top by then.
      closeScreen(route.key);
    });

  return (
    <Screen title="留言" cards>
      <Form action="提交" busy={isSending} onSubmit={submit}>
        <Card>
          <TextArea value={content} onChangeText={setContent} placeholder="写下您的内容..." />
        </Card>
      </Form>
    </Screen>
  );
}
