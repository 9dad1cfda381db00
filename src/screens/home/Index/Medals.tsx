import { useRef, useState } from 'react';
import { Image as Shipped, Modal, ScrollView, StyleSheet, Text, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { MainButton } from '@/ui/MainButton';
import { CloseButton } from '@/ui/CloseButton';
import { Overlays } from '@/ui/Overlays';
import { scaleSize } from '@/base/scale';
import { figure, lastLitMedal, MEDAL_DAYS, totalDays, type Study } from './snapshot';
import { MedalPicture } from './MedalPicture';
import { MedalPoster } from './MedalPoster';

const PAGE = CONST.width - scaleSize(128);

type Props = { study: Study; hide: () => void; qrCode?: string };

/** The medals for days of study, and a poster of each. Its host draws it while it is open. */
export function MedalModal({ study, hide, qrCode }: Props) {
  const days = totalDays(study);
  const [index, setIndex] = useState(() => lastLitMedal(days));
  const [showsPoster, setShowsPoster] = useState(false);
  const back = () => setShowsPoster(false);
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      onRequestClose={showsPoster ? back : hide}
    >
      <View style={[styles.veil, showsPoster && styles.dark]}>
        {showsPoster ? (
          <MedalPoster medal={index} days={days} qrCode={qrCode} onClose={back} />
        ) : (
          <View style={styles.panel}>
            <CloseButton onPress={hide} />
            <Text style={styles.title}>成就及荣誉</Text>
            <Wearers count={Number(figure(study, 'totalflower', 0))} />
            <MedalPager days={days} index={index} onChange={setIndex} />
            <View style={styles.dots}>
              {MEDAL_DAYS.map((threshold, i) => (
                <View key={threshold} style={[styles.dot, i === index && styles.current]} />
              ))}
            </View>
            <MainButton title="分享一下" onPress={() => setShowsPoster(true)} style={styles.share} />
          </View>
        )}
      </View>
      <Overlays />
    </Modal>
  );
}

const Wearers = ({ count }: { count: number }) =>
  count > 0 && (
    <View style={styles.wearers}>
      <Text style={styles.text}>
        今天我和<Text style={styles.count}>{count}</Text>位学友都戴上了小红花
      </Text>
      <Shipped source={require('@/assets/images/flower.png')} style={styles.flower} />
    </View>
  );

type PagerProps = { days: number; index: number; onChange: (index: number) => void };

/** One medal at a time. It opens on the medal that was shown last. */
function MedalPager({ days, index, onChange }: PagerProps) {
  const pager = useRef<ScrollView>(null);
  const placed = useRef(false);
  const place = () => {
    if (!placed.current) pager.current?.scrollTo({ x: index * PAGE, animated: false });
    placed.current = true;
  };
  return (
    <ScrollView
      ref={pager}
      style={styles.pager}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={32}
      onContentSizeChange={place}
      onScroll={event => {
        const at = Math.round(event.nativeEvent.contentOffset.x / PAGE);
        if (placed.current && at !== index && MEDAL_DAYS[at]) onChange(at);
      }}
    >
      {MEDAL_DAYS.map((threshold, i) => {
        const lit = days >= threshold;
        return (
          <View key={threshold} style={styles.page}>
            <MedalPicture medal={i} lit={lit} style={styles.medal} />
            {lit ? (
              <Text style={styles.days}>
                已累计学习 <Text style={styles.total}>{days}</Text> 天
              </Text>
            ) : (
              <>
                <Text style={[styles.days, styles.grey]}>累计学习{threshold}天</Text>
                <Text style={styles.text}>学习天数达到{threshold}天</Text>
              </>
            )}
            <Text style={styles.text}>{lit ? '当前勋章已点亮' : '继续学习即可点亮当前勋章'}</Text>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.65)' },
  // The poster's actions stand on the veil itself and must be readable.
  dark: { backgroundColor: 'rgba(0,0,0,0.86)' },
  panel: {
    width: PAGE,
    paddingVertical: scaleSize(44),
    alignItems: 'center',
    borderRadius: scaleSize(32),
    backgroundColor: '#fff',
    overflow: 'hidden',
  },
  title: { fontSize: CONST.global.topSize, fontWeight: 'bold', color: CONST.global.basicDarkColor },
  wearers: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(16) },
  text: { marginTop: scaleSize(8), fontSize: CONST.global.fiveSize, color: CONST.global.basicLightColor },
  count: { fontWeight: 'bold', color: '#E6263A' },
  flower: { width: scaleSize(34), height: scaleSize(34), marginLeft: scaleSize(8) },
  pager: { width: PAGE, flexGrow: 0, marginTop: scaleSize(28) },
  page: { width: PAGE, alignItems: 'center' },
  medal: { width: scaleSize(300), height: scaleSize(342) },
  days: { marginTop: scaleSize(20), fontSize: CONST.global.threeSize, color: CONST.global.basicDarkColor },
  grey: { color: CONST.global.basicLightColor },
  total: { fontSize: scaleSize(56), fontWeight: 'bold', color: '#F58B00' },
  dots: { flexDirection: 'row', gap: scaleSize(10), marginTop: scaleSize(28) },
  dot: { width: scaleSize(12), height: scaleSize(12), borderRadius: scaleSize(6), backgroundColor: '#E6E1D4' },
  current: { width: scaleSize(28), backgroundColor: CONST.global.basicStandarColor },
  share: { width: scaleSize(420), marginTop: scaleSize(36) },
});
