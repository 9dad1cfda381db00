/*
 * Fetches the answer to a case and shows it in a sheet. `useCaseAnswer` holds the one piece of
 * state, `askInfo`, and its presence is what opens the sheet: `open` fills it from the reply,
 * `hide` empties it. The pictures and the author line are exported as parts that fit any
 * `CaseText`, whether a case or an answer.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { bareLabel } from '@/shared/labels/labels';
import { PersonRow } from '@/shared/people/PersonRow';
import { Img } from '@/ui/Img';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** A case as somebody wrote it, or what an assistant answers to it. */
export type CaseText = {
  head?: string;
  nickname?: string;
  time?: string;
  title?: string;
  content?: string;
  img_paths?: string[];
};

/**
 * The page's width less the margin on both sides, matching the padding of `styles.page`. It is
 * worked out once, when the module loads.
 */
const WIDTH = CONST.width - 2 * margin;

/**
 * The index is part of the key because the same address may occur twice in one case.
 */
export const CasePictures = ({ addresses }: { addresses?: string[] }) =>
  rowsOf(addresses).map((address, i) => (
    <Img key={`${address}-${i}`} imgUrl={address} width={WIDTH} likely={2 / 3} borderRadius={8} />
  ));

export const CaseAuthor = ({ person }: { person: CaseText }) => (
  <PersonRow person={person} size={72} title="助教">
    <Text look="tiny">{person.time}</Text>
  </PersonRow>
);

/** The answer to a case: `open` fetches it, `TopicAnswer` shows it. */
export function useCaseAnswer() {
  // Undefined means that the sheet is closed. A good reply without `askInfo` leaves it that way.
  const [askInfo, setAskInfo] = useState<CaseText>();
  const once = useBusy();
  // Of several that are pressed the last one is shown.
  const wanted = useRef<Id>(undefined);
  // If case 7 is pressed and then case 9, `wanted` is 9 by the time the reply for 7 arrives, and
  // that reply is dropped. This takes a ref: the callback must see the value of that moment, not
  // the one of the render in which it was made. A reply that is not ok changes nothing.
  const open = (askId: Id) => {
    wanted.current = askId;
    return once(
      () =>
        getFetch<{ askInfo?: CaseText }>(askApi.topicAnswerInfo, { askId }, reply => {
          if (isOk(reply) && wanted.current === askId) setAskInfo(reply.data?.askInfo);
        }),
      { of: askId },
    );
  };
  return { askInfo, open, hide: () => setAskInfo(undefined) };
}

/** What an assistant wrote to a case, over the list that it belongs to. */
export const TopicAnswer = ({ answer: { askInfo, hide } }: { answer: ReturnType<typeof useCaseAnswer> }) => (
  <Sheet isShow={!!askInfo} title="医案答案" onClose={hide}>
    {askInfo && (
      <ScrollView contentContainerStyle={styles.page}>
        <CaseAuthor person={askInfo} />
        <Text look="heading">#{bareLabel(askInfo.title)}</Text>
        <Text style={styles.text}>{askInfo.content}</Text>
        {askInfo.img_paths?.length ? (
          <View style={styles.pictures}>
            <CasePictures addresses={askInfo.img_paths} />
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
