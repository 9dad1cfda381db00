/*
 * Writes a teacher's post of text, pictures and at most one document, and sends it. submit stores
 * the pictures and checks focus and text, then submitAxios asks mayPublish, waits for the document
 * and sends. Success closes the screen, and for a changed post it first tells the opener.
 */
import { useState } from 'react';

import { CONST } from '@/base/CONST';
import { pickDocument } from '@/platform/picker';
import { circleApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { documentName, teacherPictureName } from '@/services/ossUpload';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { PictureField } from '@/shared/pictures/PictureField';
import { usePictures } from '@/shared/pictures/usePictures';
import { useUpload } from '@/shared/pictures/useUpload';
import { TEACHERS, type TopicRecord } from '@/shared/posts/post';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { TextArea } from '@/ui/TextArea';
import { isWritten, mayPublish } from '../parts/writing/publish';
import { DocumentField } from './DocumentField';

import type { ScreenProps } from '@/services/routeTypes';
import type { FileOfPost } from '@/shared/posts/PostFile';

const MOST_PICTURES = 9;

type Props = { post: Partial<TopicRecord>; screen: ScreenProps<'tosay'> };

export function NewsForm({ post, screen: { route, navigation } }: Props) {
  const { topicid, refresh } = route.params ?? {};
  const [content, setContent] = useState(post.content ?? '');
  const pictures = usePictures({ kept: post.photos, limit: MOST_PICTURES, nameOf: teacherPictureName });
  const document = useUpload<FileOfPost>({
    first: post.file ?? {},
    pick: pickDocument,
    nameOf: documentName,
    // The name is that of the picked file and the url that of the stored one; both are needed when
    // the post is sent.
    valueOf: ({ name }, { url }) => ({ name, url }),
  });
  const [isSending, setIsSending] = useState(false);
  const once = useBusy(setIsSending);

  const submitAxios = async (images: string[]) => {
    if (!(await mayPublish())) return;
    // A document that is still on its way goes along.
    const file = await document.store();
    // A post without one may say so by an empty text.
    if (file === undefined) return;
    const photos = JSON.stringify(images);
    // Put as a negation because a missing topicid becomes NaN, which is not above zero either: it
    // counts as new just as 0 does, while 41 is a change.
    const isNew = !(Number(topicid) > 0);
    // A document with a url is cut down to name and url, so a size it came with is dropped. One
    // without a url goes back in the form it has: {}, [] or an empty text.
    const published = await send(circleApi.addTopic, {
      tid: TEACHERS,
      type: 0,
      content,
      photos,
      file: JSON.stringify(file.url ? { name: file.name, url: file.url } : file),
      ...(!isNew && { topicid }),
    });
    if (!published) return;
    CONST.WToast('发表成功！');
    // The opener gets the file as it is held here, extra fields included, but the photos as JSON
    // text.
    if (!isNew) refresh?.({ topicid, content, photos, file });
    closeScreen(route.key);
  };
  const submit = () =>
    once(async () => {
      // isWritten stands last in the condition, so its message does not appear over another
      // screen. The pictures are stored by then, even if the text does not pass.
      const images = await pictures.store();
      // No question over another screen that was opened meanwhile.
      if (images && navigation.isFocused() && isWritten(content)) await submitAxios(images);
    });

  return (
    <Form action="发表" busy={isSending} onSubmit={submit}>
      <Card>
        <TextArea value={content} onChangeText={setContent} placeholder="写下您的内容..." />
      </Card>
      <Card>
        <DocumentField document={document} />
      </Card>
      <Card>
        <PictureField of={pictures} hint="最多9张" />
      </Card>
    </Form>
  );
}
