/*
 * Draws the form for a new or a changed post. `usePost` holds the values and does the sending;
 * this part only ties them to the fields and shows the form as busy while `isSending` holds.
 * `choosed` decides whether the pictures or the video can be edited, and the labels get a card
 * only if there are some to choose from.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { LabelChips } from '@/shared/labels/LabelChooser';
import { PictureField } from '@/shared/pictures/PictureField';
import { PHOTOS, VIDEO, type TopicRecord } from '@/shared/posts/post';
import { Card } from '@/ui/Card';
import { Form } from '@/ui/Form';
import { Icon } from '@/ui/Icon';
import { Radios } from '@/ui/Radios';
import { Text } from '@/ui/Text';
import { TextArea } from '@/ui/TextArea';
import { usePost } from './usePostForm';
import { VideoField } from './VideoField';

import type { ScreenProps } from '@/services/routeTypes';
import type { LabelGroup } from '@/shared/labels/labels';

/**
 * If `choosed` is neither of these, no field for pictures or video is drawn.
 */
const KINDS = [
  { value: VIDEO, label: '视频' },
  { value: PHOTOS, label: '图片' },
];

type Props = {
  /**
   * Partial, because a new post starts from an empty object.
   */
  post: Partial<TopicRecord>;
  /** The labels to choose from; none where they did not come. */
  offered?: LabelGroup;
  screen: ScreenProps<'topicnotes'>;
};

export function PostForm({ post, offered, screen }: Props) {
  // What is taken out here is bound straight to a field; `written` keeps the rest: `pictures`,
  // `video`, `submit` and `isSending`. Labels are held in the hook and not in their card, so the
  // form can be sent without that card.
  const { content, setContent, choosed, setChoosed, labels, setLabels, ...written } = usePost(post, screen);
  return (
    <Form action="发表" busy={written.isSending} onSubmit={written.submit}>
      <Card>
        <TextArea value={content} onChangeText={setContent} placeholder="写下您的内容..." />
      </Card>
      <Card style={styles.card}>
        <Radios label="发表类型" choices={KINDS} chosen={choosed} onChange={setChoosed} />
        {same(choosed, PHOTOS) && (
          <>
            <Text look="note">(要求最多可上传9张图片内容)</Text>
            <PictureField of={written.pictures} />
          </>
        )}
        {same(choosed, VIDEO) && <VideoField video={written.video} />}
      </Card>
      {offered?.labels?.length ? (
        <Card style={styles.card}>
          <View style={styles.line}>
            <Icon name="pricetags-outline" size={32} color={colors.brown} />
            <Text look="small" color="soft" style={styles.words}>
              选择对应话题,让更多人方便查看您的内容
            </Text>
          </View>
          <LabelChips labels={offered.labels} chosen={labels} onChange={setLabels} />
        </Card>
      ) : null}
    </Form>
  );
}

const styles = StyleSheet.create({
  card: { gap: scaleSize(24) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(10) },
  words: { flex: 1 },
});
