import { useEffect, useState } from 'react';
import { Animated, Easing, Image, Modal, Pressable, StyleSheet, Text, View } from 'react-native';

import { nativeDriver } from '@/platform/animation';
import { CloseButton } from '@/ui/CloseButton';
import { CONST } from '@/base/CONST';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { scaleSize } from '@/base/scale';
import { isNull, isOne } from '@/base/text';
import { Card } from './Card';
import { figure, shortName, type Study } from './snapshot';
import { LastCourse } from './StudyCards';

const FLOWER = require('@/assets/images/flower.png');
const MANY = 100;
const BEAT = 720;

type Props = { study: Study; onMedals: () => void; onStudy: () => void };

/** Greets the learner, who wears a little red flower on every day of study. */
export function Greeting({ study, onMedals, onStudy }: Props) {
  const nickname = figure(study, 'nickname', '');
  if (isNull(nickname)) return null;
  const wears = isOne(figure(study, 'isflower', 0));
  const wearers = Number(figure(study, 'totalflower', 0));
  return (
    <Card onPress={wears ? onMedals : onStudy}>
      <View style={styles.top}>
        <Text style={styles.welcome} numberOfLines={1}>
          欢迎 {shortName(String(nickname))}
        </Text>
        {wears && <Image source={FLOWER} style={styles.small} />}
        <View style={styles.gap} />
        {wears ? <Text style={styles.worn}>今日已戴上小红花</Text> : <WearPill onPress={onStudy} />}
      </View>
      {wearers > MANY ? (
        <View style={styles.second}>
          <Text style={styles.line}>
            {wears ? '今天我和' : '今日已有'}
            <Text style={styles.count}>{wearers}</Text>
            {wears ? '位学友都戴上了小红花' : '位学友戴上小红花'}
          </Text>
          <Image source={FLOWER} style={styles.small} />
        </View>
      ) : (
        <Text style={[styles.line, styles.second]}>{study.greeting}</Text>
      )}
    </Card>
  );
}

function WearPill({ onPress }: { onPress: () => void }) {
  const [pulse] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const beat = (toValue: number) =>
      Animated.timing(pulse, {
        toValue,
        duration: BEAT,
        easing: Easing.inOut(Easing.ease),
        useNativeDriver: nativeDriver,
      });
    const loop = Animated.loop(Animated.sequence([beat(1.12), beat(1)]));
    loop.start();
    return () => loop.stop();
  }, [pulse]);
  const opacity = pulse.interpolate({ inputRange: [1, 1.12], outputRange: [0.78, 1] });
  return (
    <Pressable style={styles.pill} onPress={onPress} accessibilityRole="button">
      <Animated.View style={[styles.beating, { opacity, transform: [{ scale: pulse }] }]}>
        <Image source={FLOWER} style={styles.onPill} />
      </Animated.View>
      <Text style={styles.pillText}>我要戴上小红花</Text>
      <Icon name="chevron-forward" size={26} color="#fff" />
    </Pressable>
  );
}

type StudyModalProps = { study: Study; isShow: boolean; hide: () => void; onStudy: () => void };

/** How to get today's flower: by studying. */
export function FlowerStudyModal({ study, isShow, hide, onStudy }: StudyModalProps) {
  const { info } = study;
  const start = () => {
    hide();
    onStudy();
  };
  return (
    <Modal
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      visible={isShow}
      animationType="fade"
      onRequestClose={hide}
    >
      <View style={styles.veil}>
        <View style={styles.dialog}>
          <CloseButton onPress={hide} />
          <Image source={FLOWER} style={styles.flower} />
          <Text style={styles.title}>戴上今天的小红花</Text>
          <Text style={styles.text}>开始今天的课程学习，就能戴上小红花</Text>
          <View style={styles.course}>
            {info?.course_name ? (
              <>
                <Text style={styles.lastTime}>您上次学习到</Text>
                <LastCourse info={info} onPress={start} />
              </>
            ) : (
              <Text style={styles.text}>今天学一节课，就能戴上小红花</Text>
            )}
          </View>
          <MainButton title={info?.course_name ? '开始学习' : '去选课学习'} onPress={start} />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  top: { flexDirection: 'row', alignItems: 'center' },
  welcome: {
    flexShrink: 1,
    maxWidth: CONST.width - scaleSize(430),
    fontSize: CONST.global.twoSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  gap: { flex: 1 },
  small: { width: scaleSize(36), height: scaleSize(36), marginLeft: scaleSize(8) },
  worn: { fontSize: CONST.global.sixSize, color: '#E6263A' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    height: scaleSize(56),
    paddingRight: scaleSize(12),
    borderRadius: scaleSize(28),
    backgroundColor: '#E6263A',
  },
  beating: {
    marginLeft: scaleSize(10),
    padding: scaleSize(3),
    borderRadius: scaleSize(20),
    backgroundColor: '#FFF3DC',
  },
  onPill: { width: scaleSize(34), height: scaleSize(34) },
  pillText: { marginLeft: scaleSize(8), fontSize: CONST.global.sixSize, fontWeight: '600', color: '#fff' },
  second: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(20) },
  line: { fontSize: CONST.global.fiveSize, lineHeight: scaleSize(40), color: '#5F5B54' },
  count: { fontWeight: 'bold', color: '#E6263A' },
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.6)' },
  dialog: {
    width: CONST.width - scaleSize(96),
    padding: scaleSize(40),
    borderRadius: scaleSize(32),
    backgroundColor: '#fff',
  },
  flower: { width: scaleSize(160), height: scaleSize(160), alignSelf: 'center' },
  title: {
    marginTop: scaleSize(20),
    fontSize: CONST.global.oneSize,
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
    textAlign: 'center',
  },
  text: {
    marginTop: scaleSize(12),
    fontSize: CONST.global.fiveSize,
    color: CONST.global.basicLightColor,
    textAlign: 'center',
  },
  course: {
    marginVertical: scaleSize(32),
    padding: scaleSize(20),
    borderRadius: scaleSize(20),
    backgroundColor: '#FBF8F0',
  },
  lastTime: { marginBottom: scaleSize(16), fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
});
