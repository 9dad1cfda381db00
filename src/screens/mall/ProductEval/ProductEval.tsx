/*
 * Takes a review of an ordered product: text, stars and at most one photo. The order is loaded by
 * its id just to show what is being reviewed, while text, score and photo live in this screen
 * until they are sent. A review that goes through refreshes the screen it came from and closes
 * this one; otherwise the screen stays open with what was entered.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { mallApi } from '@/services/endpoints';
import { closeScreen } from '@/services/navigation';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Screen } from '@/ui/Screen';
import { Stars } from '@/ui/Stars';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { OrderedCard, type Ordered } from './OrderedCard';
import { PhotoField, usePhoto } from './PhotoField';

import type { ScreenProps } from '@/services/routeTypes';

// A review of something that was ordered
export default function ProductEval({ route }: ScreenProps<'ProductEval'>) {
  // refresh is an optional function handed over by the screen before, so that it can load its
  // order again.
  const { orderid, skuid, itemid, refresh } = route.params;
  const [content, setContent] = useState('');
  const [score, setScore] = useState(5);
  const [isSending, setSending] = useState(false);
  const photo = usePhoto();
  const once = useBusy(setSending);
  const ordered = useRecord({
    url: mallApi.getOrderById,
    params: { id: orderid },
    // An order without lines reads as undefined, not as an empty list, so the card is never given
    // an empty list to draw.
    read: ({ itemlist }: { itemlist?: Ordered[] }) => (rowsOf(itemlist).length > 0 ? rowsOf(itemlist) : undefined),
  });

  const submit = () =>
    once(async () => {
      // The trim is for this check only; the text is sent as it was typed.
      if (!content.trim()) return CONST.WToast('请填写评论内容！');
      // It doesn't wait for a photo that is still on its way.
      const path1 = photo.picked ? '' : (photo.value.url ?? '');
      const others = { path2: '', path3: '', path4: '', path5: '', path6: '' };
      const fields = { orderid, skuid, itemscore: score, content, path1, ...others, itemid };
      // Tells a refusal from silence, as neither brings a reply. A refusal skips the refresh;
      // silence refreshes but keeps the screen open; a reply refreshes, tells of success and
      // closes.
      let isRefused = false;
      const reply = await send(mallApi.addComment, fields, () => {
        isRefused = true;
      });
      // Without an answer it may stand all the same.
      if (!isRefused) refresh?.();
      if (!reply) return;
      CONST.WToast('评论成功！');
      // The key names this very screen, whatever may have been opened while the review was being
      // sent.
      closeScreen(route.key);
    });

  return (
    <Screen title="商品评论" cards>
      <Form action="提交" busy={isSending} onSubmit={submit}>
        <OrderedCard view={ordered.view} />
        <Card style={styles.card}>
          <TextArea value={content} onChangeText={setContent} placeholder="评价内容描述..." maxLength={200} />
          <PhotoField photo={photo} />
        </Card>
        <Card style={styles.card}>
          <Text look="heading">评分</Text>
          <Text look="note">客观打分，有助于我们改进工作哦～</Text>
          <Stars count={score} size={56} onChange={setScore} />
        </Card>
      </Form>
    </Screen>
  );
}

const styles = StyleSheet.create({ card: { gap: scaleSize(16) } });
