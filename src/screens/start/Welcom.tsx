/*
 * Shows the guide pictures in a sideways pager, with a button that resets the navigation to the
 * home tabs. On mount it looks up whether the privacy terms were agreed to: if so the services
 * start at once, if not an overlay asks first and they start on agreement. `Guide` keeps its page
 * number to itself and works it out from the scroll offset, which the dots and arrows follow.
 */
import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { LinearGradient } from 'expo-linear-gradient';

import { resetTo } from '@/services/navigation';
import { initializeUmeng } from '@/services/push';
import { isWeiXin } from '@/services/reviewFlag';
import { isPrivacyAgreed } from '@/services/stores';
import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { PrivacyOverlay } from '@/shared/PrivacyOverlay';
import { Icon, type IconName } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';

/**
 * The label is both the spoken description and the React key, so each must be unique. The dots and
 * the last page follow from the length of this array.
 */
const PICTURES = [
  { source: require('@/assets/images/guide-1.png'), label: '跟名师系统学中医' },
  { source: require('@/assets/images/guide-2.png'), label: '岚舟问答 专业解惑' },
  { source: require('@/assets/images/guide-3.png'), label: '早晚打卡 日日精进' },
];

/**
 * Read once when the module loads. The picture width, the scroll target and the page calculation
 * must share this value, or the arrows would stop between two pictures.
 */
const WIDTH = CONST.width;

/**
 * Must run only after the privacy terms are agreed to, which both callers see to. A failure of
 * `initializeUmeng` is swallowed, so the guide goes on without it.
 */
function startServices() {
  initializeUmeng().catch(() => {});
  isWeiXin();
}

// The guide of the first launch
export default function Welcom() {
  // Starts as false, so someone who agreed earlier doesn't see the overlay flash up while the
  // stored answer is being read. If that read fails, the overlay stays away and the services
  // aren't started.
  const [asking, setAsking] = useState(false);
  useEffect(() => {
    isPrivacyAgreed()
      .then(agreed => (agreed ? startServices() : setAsking(true)))
      .catch(() => {});
  }, []);
  return (
    <LinearGradient colors={['#FFF6D8', '#FFFDF6']} style={styles.screen}>
      <Guide />
      <MainButton title="立即体验" onPress={() => resetTo('Home')} style={styles.start} />
      {asking && (
        <PrivacyOverlay
          pages={`${CONST.global.wapurl}/`}
          onAgree={() => {
            // The same start as for an earlier agreement, since the effect on mount runs once and
            // won't look again.
            startServices();
            setAsking(false);
          }}
        />
      )}
    </LinearGradient>
  );
}

function Guide() {
  // The nearest page: with a width of 400, an offset of 190 gives 0.475 and stays on page 0, while
  // 250 gives 0.625 and counts as page 1. The dot thus changes halfway through a slide.
  const [page, setPage] = useState(0);
  const pager = useRef<ScrollView>(null);
  // The page is read off the scrolling, so the dots don't jump while a picture slides in.
  const turn = (next: number) => pager.current?.scrollTo({ x: next * WIDTH, animated: true });
  // Each arrow is left out at its end of the row, which keeps the argument of `turn` between 0 and
  // the last index.
  return (
    <View style={styles.guide}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        tabIndex={0}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={event => setPage(Math.round(event.nativeEvent.contentOffset.x / WIDTH))}
      >
        {PICTURES.map(({ source, label }) => (
          <Image
            key={label}
            source={source}
            style={styles.picture}
            accessibilityRole="image"
            accessibilityLabel={label}
          />
        ))}
      </ScrollView>
      {page > 0 && <Arrow icon="chevron-back" label="上一张" style={styles.previous} onPress={() => turn(page - 1)} />}
      {page < PICTURES.length - 1 && (
        <Arrow icon="chevron-forward" label="下一张" style={styles.next} onPress={() => turn(page + 1)} />
      )}
      <View style={styles.dots}>
        {PICTURES.map(({ label }, i) => (
          <View key={label} style={[styles.dot, i === page && styles.current]} />
        ))}
      </View>
    </View>
  );
}

/**
 * `style` brings the side on which the arrow sits; the shared style sets its size and height on
 * the page.
 */
type ArrowProps = { icon: IconName; label: string; style: object; onPress: () => void };

const Arrow = ({ icon, label, style, onPress }: ArrowProps) => (
  <Pressable style={[styles.arrow, style]} onPress={onPress} accessibilityRole="button" accessibilityLabel={label}>
    <Icon name={icon} color={colors.brown} />
  </Pressable>
);

/**
 * The picture height comes from the width divided by 0.5625 and rounded down, so a width of 360
 * gives 640. The arrows, dots and start button are positioned absolutely and take no room from the
 * pictures.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  guide: { flex: 1, justifyContent: 'center' },
  picture: { width: WIDTH, height: Math.floor(WIDTH / 0.5625), alignSelf: 'center' },
  arrow: {
    position: 'absolute',
    // Above the faces.
    top: '43%',
    width: scaleSize(72),
    height: scaleSize(72),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: 'rgba(255,255,255,0.7)',
  },
  previous: { left: margin },
  next: { right: margin },
  dots: {
    position: 'absolute',
    bottom: scaleSize(64),
    alignSelf: 'center',
    flexDirection: 'row',
    gap: scaleSize(14),
  },
  dot: { width: scaleSize(14), height: scaleSize(14), borderRadius: corner.round, backgroundColor: colors.butter },
  current: { width: scaleSize(36), backgroundColor: colors.orange },
  start: { position: 'absolute', bottom: scaleSize(110), alignSelf: 'center', width: scaleSize(360) },
});
