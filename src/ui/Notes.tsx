import { useEffect, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { notes, type Busy, type Tip } from '@/base/notes';
import { scaleSize } from '@/base/scale';
import { Spinner } from './Spinner';
import { Text } from './Text';

const SHORT = 2000;

/** Draws what lies over every screen: iOS's tip and the busy note. */
export function Notes() {
  const { tip, busy, mediaNotice } = useSyncExternalStore(notes.watch, notes.get, notes.get);
  return (
    <>
      {mediaNotice && <MediaNotice />}
      {busy && <BusyNote {...busy} />}
      {tip && <ShortTip {...tip} />}
    </>
  );
}

const MediaNotice = () => (
  <View style={[styles.layer, styles.notice]} pointerEvents="none">
    <View style={styles.noticeBox}>
      <Text bold>媒体文件访问权限使用说明</Text>
      <Text look="note" style={styles.noticeText}>
        {'\u200c青禾岚舟需申请媒体文件访问权限，以便您能选择或保存图片和视频。拒绝或取消授权不影响使用其它服务'}
      </Text>
    </View>
  </View>
);

const READING = '加载中';

/** Nobody has to wait for what is only read. Any other word is for something that is done, which keeps presses away. */
const BusyNote = ({ data = READING, icon, textColor = colors.white, backgroundColor = '#444444' }: Busy) => (
  <View style={styles.layer} pointerEvents={data === READING ? 'none' : 'auto'}>
    <View style={[styles.busy, { backgroundColor }]} accessibilityLiveRegion="polite">
      {icon ?? <Spinner color={colors.white} />}
      <Text style={[styles.busyText, { color: textColor }]}>{data}</Text>
    </View>
  </View>
);

function ShortTip(tip: Tip) {
  const { data, position = 'center', backgroundColor = 'rgba(58,58,58,0.9)', duration = SHORT } = tip;
  const hide = () => notes.set({ tip: undefined });
  useEffect(() => {
    const timer = setTimeout(hide, duration);
    return () => clearTimeout(timer);
    // Every new tip has its own time, also one with the same words.
  }, [tip, duration]);
  return (
    <View style={[styles.layer, styles[position]]} pointerEvents="box-none">
      <Pressable style={[styles.tip, { backgroundColor }]} onPress={hide} accessibilityRole="alert">
        <Text center color="white">
          {data}
        </Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, zIndex: 60, alignItems: 'center', justifyContent: 'center' },
  top: { justifyContent: 'flex-start', paddingTop: scaleSize(180) },
  center: {},
  bottom: { justifyContent: 'flex-end', paddingBottom: scaleSize(180) },
  notice: { justifyContent: 'flex-start', paddingTop: CONST.statusheight + scaleSize(16) },
  noticeBox: {
    marginHorizontal: scaleSize(32),
    padding: scaleSize(28),
    borderRadius: scaleSize(20),
    backgroundColor: colors.white,
    boxShadow: '0 4px 20px rgba(23, 23, 23, 0.16)',
  },
  noticeText: { marginTop: scaleSize(10) },
  busy: { minWidth: scaleSize(220), padding: scaleSize(36), borderRadius: scaleSize(20), alignItems: 'center' },
  busyText: { marginTop: scaleSize(20) },
  tip: {
    maxWidth: '80%',
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(32),
    borderRadius: scaleSize(16),
  },
});
