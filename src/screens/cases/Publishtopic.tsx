/*
 * Publishes a case, or the answer to one when the route brings an `askId`. What is filled in stays
 * on the screen until `submit` stores the pictures, checks the text, asks for confirmation, sends
 * it all in one request and closes the screen. Stopping at any step before the send leaves the
 * form open with its contents.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { LabelChips } from '@/shared/labels/LabelChooser';
import { useLabelGroups, type ChosenLabel } from '@/shared/labels/labels';
import { PictureField } from '@/shared/pictures/PictureField';
import { usePictures } from '@/shared/pictures/usePictures';
import { Card } from '@/ui/Card';
import { confirm } from '@/ui/confirm';
import { Form } from '@/ui/Form';
import { Input } from '@/ui/Input';
import { Screen } from '@/ui/Screen';

import type { ScreenProps } from '@/services/routeTypes';

// A new case, or the answer to one
export default function PublishCase({ route, navigation }: ScreenProps<'Publishtopic'>) {
  // An `askId` of 0 stands for a new case, and only then are labels offered below.
  const { askId = 0, refresh } = route.params ?? {};
  // Only the starting value, which can be edited: a route title of "A" gives "A 答案公布".
  const [title, setTitle] = useState(route.params?.title ? `${route.params.title} 答案公布` : '');
  const [content, setContent] = useState('');
  const [labels, setLabels] = useState<ChosenLabel[]>([]);
  const [busy, setBusy] = useState(false);
  // `busy` changes only through the setter handed over here.
  const once = useBusy(setBusy);
  const pictures = usePictures();
  // Only the first label group is used. Until the record is there, the default `[]` leaves
  // `offered` undefined and the chooser hidden.
  const { record: [offered] = [] } = useLabelGroups(1);

  const submit = () =>
    once(async () => {
      // The request carries what `store` yields, so this has to come before the send.
      const images = await pictures.store();
      // Whoever has left the screen is not asked to confirm.
      if (!images || !navigation.isFocused()) return;
      if (!content.trim()) return CONST.WToast('写下您需要展示发布的内容！');
      if (!(await confirm('确认信息', '请确认发布吗？'))) return;
      const published = await send(askApi.addTopic, {
        askId,
        title,
        content,
        img_paths: JSON.stringify(images),
        labels: JSON.stringify(labels.map(({ lable_name }) => lable_name)),
      });
      // Without a reply the screen stays open, so the same input can be sent again.
      if (!published) return;
      CONST.WToast('发表成功！');
      refresh?.();
      closeScreen(route.key);
    });

  return (
    <Screen title="发表话题" cards>
      <Form action="发表" busy={busy} onSubmit={submit}>
        <Card>
          <Input
            value={title}
            onChangeText={setTitle}
            placeholder="请输入您的话题标题"
            multiline
            style={styles.title}
          />
        </Card>
        <Card style={styles.card}>
          <Input
            value={content}
            onChangeText={setContent}
            placeholder="请描述您的话题内容"
            multiline
            style={styles.content}
          />
          <PictureField of={pictures} hint="最多9张" />
        </Card>
        {same(askId, 0) && offered?.labels?.length ? (
          <Card title="选择你的标签，最多四个">
            <LabelChips labels={offered.labels} chosen={labels} onChange={setLabels} />
          </Card>
        ) : null}
      </Form>
    </Screen>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(28) },
  // A browser's field has two lines from the start.
  title: { fontWeight: 'bold', fieldSizing: 'content' } as object,
  content: { minHeight: scaleSize(8 * 42) },
});
