/*
 * Draws the shared `notes` store above the screens: a notice about media access, one busy note and
 * a stack of short tips. `Notes` subscribes to the store and hands each part down, so showing
 * something means setting it there. The busy note also follows the front screen, and each tip
 * takes itself out of the store when its time is up or it is pressed.
 */
import { useEffect, useState, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { notes, type Busy, type Tip } from '@/base/notes';
import { scaleSize } from '@/base/scale';
import { frontScreen, watchFrontScreen } from '@/services/frontScreen';
import { Spinner } from './Spinner';
import { Text } from './Text';

/**
 * Milliseconds, for a tip that brings no `duration` of its own.
 */
const SHORT = 2000;

/** Draws what lies over every screen: iOS's tips and the busy note. */
export function Notes() {
  const { tips, busy, mediaNotice } = useSyncExternalStore(notes.watch, notes.get, notes.get);
  return (
    <>
      {mediaNotice && <MediaNotice />}
      {busy && <OwnBusyNote busy={busy} />}
      {tips?.length ? <ShortTips tips={tips} /> : null}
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

/**
 * Also decides about presses: a note without `data`, or with exactly this text, lets them through
 * by default, while 处理中 holds them back.
 */
const READING = '加载中';

/** Only over the screen that was in front when it was shown: whoever has left is not kept there by what goes on. */
function OwnBusyNote({ busy }: { busy: Busy }) {
  const front = useSyncExternalStore(watchFrontScreen, frontScreen, frontScreen);
  const [shown, setShown] = useState({ busy, front });
  // Notes are told apart by object, not by words, so a new one is tied to the screen in front now.
  // Setting state while rendering makes React render again at once, before the new note could be
  // judged by the old screen.
  if (shown.busy !== busy) setShown({ busy, front });
  return shown.front === front ? <BusyNote {...busy} /> : null;
}

/** What is done keeps presses away, unless it `letsThrough`. Nobody has to wait for what is only read. */
function BusyNote({ data = READING, letsThrough = data === READING, icon, ...look }: Busy) {
  const { textColor = colors.white, backgroundColor = '#444444' } = look;
  return (
    <View style={styles.layer} pointerEvents={letsThrough ? 'none' : 'auto'}>
      <View style={[styles.busy, { backgroundColor }]} accessibilityLiveRegion="polite">
        {icon ?? <Spinner color={colors.white} />}
        <Text style={[styles.busyText, { color: textColor }]}>{data}</Text>
      </View>
    </View>
  );
}

/**
 * The last tip's position places the whole stack, so one tip for the bottom takes the others down
 * with it.
 */
const ShortTips = ({ tips }: { tips: Tip[] }) => (
  <View style={[styles.layer, styles.tips, styles[tips.at(-1)?.position ?? 'center']]} pointerEvents="box-none">
    {tips.map(tip => (
      <ShortTip key={tip.data} tip={tip} />
    ))}
  </View>
);

/**
 * Filters by object: a late call for a tip that was already replaced leaves its successor with the
 * same words alone.
 */
const hide = (tip: Tip) => notes.set({ tips: notes.get().tips?.filter(each => each !== tip) });

function ShortTip({ tip }: { tip: Tip }) {
  const { data, backgroundColor = 'rgba(58,58,58,0.9)', duration = SHORT } = tip;
  // Tips are keyed by their words, so a repeat can reach this same component as a new `tip`. The
  // cleanup then stops the old timer and the full duration starts again.
  useEffect(() => {
    const timer = setTimeout(() => hide(tip), duration);
    return () => clearTimeout(timer);
    // Every new tip has its own time, also one with the same words.
  }, [tip, duration]);
  return (
    <Pressable style={[styles.tip, { backgroundColor }]} onPress={() => hide(tip)} accessibilityRole="alert">
      <Text center color="white">
        {data}
      </Text>
    </Pressable>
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
  tips: { gap: scaleSize(16) },
  tip: {
    maxWidth: '80%',
    paddingVertical: scaleSize(20),
    paddingHorizontal: scaleSize(32),
    borderRadius: scaleSize(16),
  },
});
