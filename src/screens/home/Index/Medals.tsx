/*
 * Shows the medals as pages to swipe through and, on request, the poster of the page in view. The
 * page index is the shared state: the pager sets it, the dots mark it and the poster takes its
 * medal from it. The total of study days decides which medals are lit in both views.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { CloseButton } from '@/ui/CloseButton';
import { Dialog, DialogCard } from '@/ui/Dialog';
import { MainButton } from '@/ui/MainButton';
import { Pager } from '@/ui/Pager';
import { Span, Text } from '@/ui/Text';
import { MedalPicture } from './MedalPicture';
import { MedalPoster } from './MedalPoster';
import { amount, lastLitMedal, MEDAL_DAYS, totalDays, type Study } from './snapshot';
import { Wearers } from './Wearers';

/**
 * Width of the panel and of each page alike; the pager can only fill the panel because its side
 * padding is set to 0.
 */
const PAGE = CONST.width - scaleSize(128);

type Props = { study: Study; hide: () => void; qrCode?: string };

/** The medals for days of study, and a poster of each. Its host draws it while it is open. */
export function MedalModal({ study, hide, qrCode }: Props) {
  const days = totalDays(study);
  // Worked out once, on mount. As the host mounts the modal afresh each time, it opens at the last
  // medal won, and study data reloaded meanwhile doesn't turn the page.
  const [index, setIndex] = useState(() => lastLitMedal(days));
  const [showsPoster, setShowsPoster] = useState(false);
  // Leaves index alone. The pager was unmounted while the poster showed, and first={index} brings
  // it back to the same medal.
  const back = () => setShowsPoster(false);
  const wearers = amount(study, 'totalflower');
  // Closing goes back one step at a time: from the poster to the medals, and from the medals to
  // the page.
  return (
    <Dialog onClose={showsPoster ? back : hide} veilStyle={showsPoster && styles.dark}>
      {showsPoster ? (
        <MedalPoster medal={index} days={days} qrCode={qrCode} onClose={back} />
      ) : (
        <DialogCard style={styles.panel}>
          <CloseButton onPress={hide} />
          <Text look="title">成就及荣誉</Text>
          {wearers > 0 && <Wearers count={wearers} wears />}
          <Pager pages={MEDAL_DAYS} width={PAGE} first={index} onPage={setIndex} style={styles.pager}>
            {(_, medal) => <Medal medal={medal} days={days} />}
          </Pager>
          <View style={styles.dots}>
            {MEDAL_DAYS.map((threshold, i) => (
              <View key={threshold} style={[styles.dot, i === index && styles.current]} />
            ))}
          </View>
          <MainButton title="分享一下" onPress={() => setShowsPoster(true)} style={styles.share} />
        </DialogCard>
      )}
    </Dialog>
  );
}

/** A medal, and how far the learner is from it. */
const Medal = ({ medal, days }: { medal: number; days: number }) => {
  // The medal's index picks its threshold here and its picture in MedalPicture, so the two lists
  // must keep the same order and length.
  const threshold = MEDAL_DAYS[medal];
  // Reaching the threshold is enough: with a threshold of 30, 30 days light the medal and 29
  // don't. MedalPoster repeats this comparison and must agree with it.
  const lit = days >= threshold;
  return (
    <View style={styles.page}>
      <MedalPicture medal={medal} lit={lit} style={styles.medal} />
      {lit ? (
        <Text>
          已累计学习{' '}
          <Span color="honey" bold style={styles.total}>
            {days}
          </Span>{' '}
          天
        </Text>
      ) : (
        <>
          <Text color="muted">累计学习{threshold}天</Text>
          <Text look="small" color="muted">
            学习天数达到{threshold}天
          </Text>
        </>
      )}
      <Text look="small" color="muted">
        {lit ? '当前勋章已点亮' : '继续学习即可点亮当前勋章'}
      </Text>
    </View>
  );
};

/**
 * The current dot is 28 wide against 12 for the others, so it shows as a short bar; style order
 * matters, since current has to override dot.
 */
const styles = StyleSheet.create({
  // The poster's actions stand on the veil itself and must be readable.
  dark: { backgroundColor: 'rgba(0,0,0,0.86)' },
  panel: { width: PAGE, paddingHorizontal: 0, alignItems: 'center', gap: scaleSize(16), overflow: 'hidden' },
  pager: { marginTop: scaleSize(12) },
  page: { alignItems: 'center', gap: scaleSize(8) },
  medal: { width: scaleSize(300), height: scaleSize(342) },
  total: { fontSize: scaleSize(56), lineHeight: scaleSize(72) },
  dots: { flexDirection: 'row', gap: scaleSize(10), marginTop: scaleSize(12) },
  dot: { width: scaleSize(12), height: scaleSize(12), borderRadius: corner.round, backgroundColor: colors.edge },
  current: { width: scaleSize(28), backgroundColor: colors.orange },
  share: { width: scaleSize(420), marginTop: scaleSize(20) },
});
