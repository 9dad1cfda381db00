/*
 * Collects a title, a text and pictures, and sends them as a new exhibit of one class. The form's
 * button hands two functions to `submit`: `publish` stores the pictures, checks the fields and
 * sends, and `onPublished` follows a success with a toast and two events. Those events let lists
 * elsewhere take in the new exhibit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { campApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { send } from '@/services/request';
import { PictureField } from '@/shared/pictures/PictureField';
import { usePictures } from '@/shared/pictures/usePictures';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { LineField } from '@/ui/LineField';
import { useSubmit } from './parts/useSubmit';
import { WritingField } from './parts/WritingField';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * The limit of a single pick, and of the whole form too, because a new pick replaces the one
 * before. The hint below the pictures writes the same figure out and has to change with it.
 */
const MOST_PICTURES = 6;

/** An assistant shows the class something. */
export default function PublishTopic({ route }: ScreenProps<'PublishTopic'>) {
  const { traincampid } = route.params;
  const [title, setTitle] = useState('');
  const [content, setContent] = useState('');
  const { busy, submit } = useSubmit(route.key);
  const pictures = usePictures({ perPick: MOST_PICTURES, replaces: true });

  const publish = async () => {
    const images = await pictures.store();
    // Without a result from `store` nothing is checked or sent. An empty array passes, so an
    // exhibit needs no pictures.
    if (!images) return undefined;
    // Trimming serves the check alone: a title of blanks is refused, while ' 新展示 ' is sent with
    // its spaces.
    if (!title.trim()) return CONST.WToast('写下您需要展示发布的标题！');
    if (!content.trim()) return CONST.WToast('写下您需要展示发布的内容！');
    return send(campApi.add_display, { traincampid, title, content, images: JSON.stringify(images) });
  };
  const onPublished = () => {
    CONST.WToast('发表成功！');
    emit('changeExhibit', { oper: 'add' });
    emit('changeDom', '111');
  };

  return (
    <View style={styles.screen}>
      <Form action="发表" busy={busy} onSubmit={() => submit(publish, onPublished)}>
        <Card style={styles.card}>
          <LineField value={title} onChange={setTitle} placeholder="写下您需要展示发布的标题" />
          <WritingField value={content} onChange={setContent} placeholder="写下您需要展示发布的内容...." />
          <PictureField of={pictures} hint="最多6张" />
        </Card>
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  card: { gap: scaleSize(28) },
});
