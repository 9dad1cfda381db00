/*
 * Draws the report as a poster and offers to save or share it. Everything on the poster is
 * measured in the units of a fixed grid and turned into screen lengths by unit, so texts and boxes
 * keep their places on the background at any screen width. The poster is laid out at full size and
 * shrunk by a wrapper for the preview, while the buttons act on the full one through
 * usePosterActions. Its figures come from the overview alone, so it doesn't wait for the study
 * half.
 */
import type { ReactNode } from 'react';
import { Image as Shipped, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { fitted } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { beginningOf } from '@/base/text';
import { Poster, PosterPicture } from '@/shared/sharing/Poster';
import { usePosterActions } from '@/shared/sharing/posterActions';
import { FIGURE_COLORS } from '@/shared/studyPath/palette';
import { CloseButton } from '@/ui/CloseButton';
import { Icon, type IconName } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { firstPresent } from '../parts/courseFigures';
import { getPercentNumber, learnerName, powerRings, type ReportOverview } from './report';
import { Rings } from './Rings';

import type { Id } from '@/services/routeTypes';

// The poster is drawn on a grid of its own, to fit its background.
const GRID = { width: 941, height: 1672 };
/**
 * Worked out once when the module loads, like the lengths that build on it: they don't follow a
 * window that changes its size later.
 */
const WIDTH = CONST.width - scaleSize(36);
/**
 * Grid to screen: unit(941) is WIDTH. With a WIDTH of 360, unit(198) is about 75.7.
 */
const unit = (length: number) => (length * WIDTH) / GRID.width;
/**
 * The same factor as for the width keeps the background's proportions: a WIDTH of 360 gives a
 * height of about 640.
 */
const HEIGHT = unit(GRID.height);

/** The background where the academy names none, or one that can't be had. */
const STOCK = 'app/apppost1.jpg';

/**
 * Counts for the name alone; the words that follow it on the poster are added after the cut.
 */
const LONGEST_NAME = 10;

/** What makes the whole poster fit above its buttons. */
const FIT = Math.min(
  (CONST.width - scaleSize(80)) / WIDTH,
  Math.max(CONST.height - scaleSize(220), scaleSize(360)) / HEIGHT,
  1,
);

/**
 * unit is also the tile's key in the list, so it must differ from tile to tile; the labels don't,
 * as two tiles share each of them.
 */
type Tile = { label: string; num: Id; unit: string; icon: IconName; color: string };

/**
 * The order here is the order from left to right. Four tiles of 198 take 792 of the row's 853 grid
 * units, which leaves about 20 for each of the three gaps; a fifth would not fit.
 */
const getPosterAccumulationStats = (overview: ReportOverview): Tile[] => [
  {
    label: '累计学习',
    num: firstPresent(overview, ['totalStudyHours']),
    unit: '小时',
    icon: 'time',
    color: FIGURE_COLORS.hours,
  },
  {
    label: '累计学习',
    num: firstPresent(overview, ['totalStudyChapterCounts']),
    unit: '节课程',
    icon: 'book',
    color: FIGURE_COLORS.study,
  },
  {
    label: '完成',
    num: firstPresent(overview, ['totalExams']),
    unit: '次测试',
    icon: 'document-text',
    color: FIGURE_COLORS.tests,
  },
  {
    label: '完成',
    num: firstPresent(overview, ['totalScene']),
    unit: '个场景练习',
    icon: 'leaf',
    color: FIGURE_COLORS.practice,
  },
];

type Props = { overview: ReportOverview; onClose: () => void };

/** The report as a picture to keep or to send. */
export function ReportPoster({ overview, onClose }: Props) {
  // poster goes to the Poster below, and save and share come from the same call: that ties the
  // buttons to this very poster.
  const { poster, save, share } = usePosterActions('learning_report_poster.png');
  // The close button and the row of buttons stand outside Poster, so they are no part of its
  // content. The row is WIDTH wide even where the preview is narrower.
  return (
    <View style={styles.panel}>
      <View style={styles.preview}>
        {/* Only what is around it is made smaller: a picture taken of the poster has its full size. */}
        <View style={styles.scaled}>
          <Poster of={poster} style={styles.poster}>
            <Content overview={overview} />
          </Poster>
        </View>
        <CloseButton onPress={onClose} />
      </View>
      <View style={styles.buttons}>
        <MainButton title="保存海报" look="plain" onPress={save} style={[styles.button, styles.white]} />
        <MainButton title="分享给好友" onPress={() => share('wechat_session')} style={styles.button} />
        <MainButton title="分享到朋友圈" onPress={() => share('wechat_timeLine')} style={styles.button} />
      </View>
    </View>
  );
}

/**
 * The background comes first because later siblings are painted over it. STOCK steps in twice: as
 * the source if postImg is missing, and as the fallback if the named picture fails. The icon's
 * size is unit(50) times 750 / CONST.width, a screen length turned into one for a screen 750 wide:
 * at a width of 375 it doubles. The 178 given to fitted stays just within a tile's inner width of
 * 198 - 2 * 8 = 182.
 */
const Content = ({ overview }: { overview: ReportOverview }) => (
  <>
    <PosterPicture
      source={pictureUrl(String(firstPresent(overview, ['postImg'], STOCK)))}
      fallback={pictureUrl(STOCK)}
      isNeeded
      style={StyleSheet.absoluteFill}
      resizeMode="stretch"
    />
    <View style={styles.learner}>
      <Shipped source={require('@/assets/images/leaf.png')} style={styles.leaf} />
      <Text lines={1} adjustsFontSizeToFit minimumFontScale={0.75} style={styles.name}>
        {`${beginningOf(learnerName(overview), LONGEST_NAME)}· 坚持学习中医`}
      </Text>
      <Text bold style={styles.days}>
        {firstPresent(overview, ['totalStudyDay'])}
      </Text>
      <Text style={styles.name}>天</Text>
    </View>
    <View style={styles.tiles}>
      {getPosterAccumulationStats(overview).map(tile => (
        <Panel key={tile.unit} style={styles.tile}>
          <Icon name={tile.icon} size={(50 * WIDTH * 750) / (GRID.width * CONST.width)} color={tile.color} />
          <Text style={styles.label}>{tile.label}</Text>
          <Text
            bold
            lines={1}
            style={[styles.figure, { color: tile.color, fontSize: unit(fitted(tile.num, 48, 178)) }]}
          >
            {tile.num}
          </Text>
          <Text style={styles.unit}>{tile.unit}</Text>
        </Panel>
      ))}
    </View>
    <View style={styles.power}>
      <View style={styles.heading}>
        <View style={styles.rule} />
        <Text bold style={styles.title}>
          理法方药 · 学习进度
        </Text>
        <View style={styles.rule} />
      </View>
      <View style={styles.cards}>
        {powerRings(overview).map(ring => {
          // A stage at 0 gets the smaller pending style in one fixed colour; from 1 on, the value
          // is larger and has the ring's own colour.
          const pending = getPercentNumber(ring.value) === 0;
          // Rings puts its sizes through scaleSize and not through unit, so 134, 110 and 86 are
          // design lengths and can't be compared directly with the card's 196 grid units.
          return (
            <Panel key={ring.key} style={styles.card}>
              <Text bold style={styles.key}>
                {ring.key}
              </Text>
              <Rings progress={ring} sizes={[134, 110, 86]}>
                <Text bold lines={1} style={pending ? styles.pending : [styles.percent, { color: ring.color }]}>
                  {ring.value}
                </Text>
              </Rings>
            </Panel>
          );
        })}
      </View>
    </View>
    <Shipped source={require('@/assets/images/qr.png')} style={styles.code} />
  </>
);

/**
 * The caller's style comes last and so wins over the common box where both set the same thing.
 */
const Panel = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.box, style]}>{children}</View>
);

/** Text on the poster grows with it. */
const text = (size: number) => ({ fontSize: unit(size), lineHeight: unit(size * 1.3) });

/**
 * Scaling works around the centre, so the shrunken poster would sit away from the preview's
 * corner; left and top move it back. With WIDTH 360 and FIT 0.8 it is 288 wide and starts 36 in,
 * and left is (0.8 - 1) * 360 / 2 = -36, so it fills the preview of 288 exactly. Both must change
 * together with the scale. With FIT 1 they are 0.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: scaleSize(22) },
  preview: { width: FIT * WIDTH, height: FIT * HEIGHT, overflow: 'hidden', borderRadius: scaleSize(20) },
  scaled: {
    position: 'absolute',
    left: ((FIT - 1) * WIDTH) / 2,
    top: ((FIT - 1) * HEIGHT) / 2,
    width: WIDTH,
    height: HEIGHT,
    transform: [{ scale: FIT }],
  },
  poster: { width: WIDTH, height: HEIGHT, backgroundColor: '#FBF6E9' },
  buttons: { width: WIDTH, flexDirection: 'row', justifyContent: 'space-between' },
  button: { width: '31%', paddingHorizontal: 0 },
  white: { backgroundColor: colors.white },
  learner: {
    position: 'absolute',
    left: unit(106),
    top: unit(542),
    width: unit(730),
    height: unit(82),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: unit(12),
  },
  leaf: { width: unit(46), height: unit(46) },
  name: { ...text(30), flexShrink: 1 },
  days: { ...text(48), color: FIGURE_COLORS.study },
  tiles: {
    position: 'absolute',
    left: unit(44),
    top: unit(670),
    width: unit(853),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: '#E4B765',
    backgroundColor: 'rgba(255,255,255,0.88)',
  },
  tile: { width: unit(198), height: unit(238), borderRadius: unit(18), paddingHorizontal: unit(8) },
  label: text(30),
  figure: text(48),
  unit: text(26),
  power: { position: 'absolute', left: unit(52), top: unit(950), width: unit(837) },
  heading: {
    height: unit(80),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: unit(20),
    marginBottom: unit(14),
  },
  rule: { width: unit(150), height: 1, backgroundColor: '#E5C17D' },
  title: { ...text(40), color: '#26613F' },
  cards: { flexDirection: 'row', justifyContent: 'space-between' },
  card: { width: unit(196), height: unit(260), gap: unit(14), borderRadius: unit(16) },
  key: { ...text(35), color: '#8A5A15' },
  percent: text(28),
  pending: { ...text(24), color: '#9A543E' },
  code: {
    position: 'absolute',
    left: unit(96),
    top: unit(1470),
    width: unit(150),
    height: unit(150),
    borderRadius: unit(14),
  },
});
