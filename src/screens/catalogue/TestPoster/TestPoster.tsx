/*
 * Turns one sheet into a poster for sharing and offers what to do next. The open id has to be
 * known first, then the poster's data are requested, and from both comes the address of the QR
 * code. `usePosterCapture` links the two ends: its `poster` goes to the card that is drawn, the
 * rest to the sharing sheet.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { wxAllowed } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { isOne, wholeNumber } from '@/base/text';
import { coreApi } from '@/services/endpoints';
import { navigate, push } from '@/services/navigation';
import { codeAddress } from '@/services/share';
import { useOpenid } from '@/services/useOpenid';
import { useRecord } from '@/services/useRecord';
import { CapturedShare } from '@/shared/sharing/CapturedPicture';
import { usePosterCapture } from '@/shared/sharing/usePosterCapture';
import { Loaded } from '@/ui/Loaded';
import { Certificate } from './Certificate';
import { NextSteps, type Step } from './NextSteps';
import { EXCELLENT, type ExamPosterInfo } from './poster';
import { ScoreCard } from './ScoreCard';

import type { ScreenProps } from '@/services/routeTypes';

/**
 * The page the QR code leads to; course 1 gives `probleml?id=1&pt=app`, a missing course an empty
 * id.
 */
const pageOf = ({ courseId = '' }: ExamPosterInfo) => `${settings.wapserver}probleml?id=${courseId}&pt=app`;

// A sheet of a self-test as a picture to share: a certificate, or a card with the score
export default function TestPoster({ route }: ScreenProps<'TestPoster'>) {
  const { typeId, answerId } = route.params;
  const openid = useOpenid();
  // An undefined open id means it is not known yet and holds the request back. Any other empty
  // value lets it go, and only the code is left out.
  const { record, view } = useRecord({
    url: coreApi.savePoster,
    params: { answerId },
    paused: openid === undefined,
    // The QR code is part of the poster, so there is none without an open id.
    read: (info: ExamPosterInfo) => ({ info, ewm: openid ? codeAddress(openid, { page: pageOf(info) }) : undefined }),
  });
  const { poster, ...capture } = usePosterCapture(!!record?.ewm);
  const [isShow, setIsShow] = useState(false);

  // The fallback name also serves after a failed request, when a test can still be started from
  // here.
  const { chapter_name: name = '章节测试', hasAdvanced, score } = record?.info ?? {};
  // Compares the whole number that the poster shows, so 79.9 counts as 79.
  const isExcellent = wholeNumber(score) >= EXCELLENT;

  // What can be done next depends on the score: until it is known, no button could become another one.
  const isKnown = !!record || view.hasFailed;
  // Where sharing is not allowed this is an empty list, which adds nothing to the bar or the menu.
  const share: Step[] = wxAllowed() ? [{ title: '分享', onPress: () => setIsShow(true) }] : [];
  const again: Step = { title: '重新测试', onPress: () => push('TestIndex', { typeId, pattern: 0, name }) };
  const others: Step = { title: '他题测试', onPress: () => navigate('Study') };
  const rest: Step[] = [
    ...(isOne(hasAdvanced)
      ? [{ title: '进阶测试', onPress: () => push('TestIndex', { typeId, pattern: 1, name }) }]
      : []),
    { title: '历史答题记录', onPress: () => push('TestHistory', { typeId, name }) },
  ];

  // Without a QR code the page stays empty and no sharing sheet is mounted, but the steps remain.
  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {({ info, ewm }) => (
          <ScrollView style={styles.page} contentContainerStyle={styles.middle}>
            {ewm &&
              (isExcellent ? <Certificate {...{ info, ewm, poster }} /> : <ScoreCard {...{ info, ewm, poster }} />)}
          </ScrollView>
        )}
      </Loaded>
      {isKnown &&
        (isExcellent ? (
          <NextSteps steps={[...share, again]} more={[others, ...rest]} />
        ) : (
          <NextSteps steps={[again, others]} more={[...share, ...rest]} />
        ))}
      {record?.ewm && <CapturedShare capture={capture} isShow={isShow} onClose={() => setIsShow(false)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.ground },
  page: { flex: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: scaleSize(32) },
});
