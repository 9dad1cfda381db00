import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { bareLabel } from '@/shared/labels/labels';
import { PersonRow } from '@/shared/people/PersonRow';
import { Img } from '@/ui/Img';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type AnswerRecord = {
  head?: string;
  nickname?: string;
  time?: string;
  title?: string;
  content?: string;
  img_paths?: string[];
};

/** The answer to a case: `open` fetches it, `TopicAnswer` shows it. */
export function useCaseAnswer() {
  const [askInfo, setAskInfo] = useState<AnswerRecord>();
  const once = useBusy();
  const open = (askId: Id) =>
    once(async () => {
      await getFetch<{ askInfo?: AnswerRecord }>(askApi.topicAnswerInfo, { askId }, reply => {
        if (isOk(reply)) setAskInfo(reply.data?.askInfo);
      });
    });
  return { askInfo, open, hide: () => setAskInfo(undefined) };
}

/** What an assistant wrote to a case, over the list that it belongs to. */
export const TopicAnswer = ({ answer: { askInfo, hide } }: { answer: ReturnType<typeof useCaseAnswer> }) => (
  <Sheet isShow={!!askInfo} title="医案答案" onClose={hide}>
    {askInfo && (
      <ScrollView contentContainerStyle={styles.page}>
        <PersonRow person={askInfo} size={72} title="助教">
          <Text look="tiny">{askInfo.time}</Text>
        </PersonRow>
        <Text look="heading">#{bareLabel(askInfo.title)}</Text>
        <Text style={styles.text}>{askInfo.content}</Text>
        {askInfo.img_paths?.length ? (
          <View style={styles.pictures}>
            {askInfo.img_paths.map((picture, i) => (
              <Img key={`${picture}-${i}`} imgUrl={picture} width={CONST.width - 2 * margin} borderRadius={8} />
            ))}
          </View>
        ) : null}
      </ScrollView>
    )}
  </Sheet>
);

const styles = StyleSheet.create({
  page: { gap: scaleSize(20), paddingHorizontal: margin, paddingTop: scaleSize(8), paddingBottom: scaleSize(80) },
  text: { lineHeight: scaleSize(56) },
  pictures: { gap: scaleSize(20), marginTop: scaleSize(12) },
});
