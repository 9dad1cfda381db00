/*
 * Draws the poster of a punch inside `Poster`, whose `poster` handle comes from the caller. The
 * background lies lowest, a second picture is stretched over it, and the words come last, in three
 * blocks placed absolutely: person and date, the punch itself, and the QR code. Whether it was an
 * early rising or an early night is read once from the subtitle and then decides every phrase. All
 * words pass through `Words`, which fixes their size, because the result is a picture.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';

import { printDay } from '@/base/days';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize, scaleSizeExact } from '@/base/scale';
import { settings } from '@/base/settings';
import { textOf } from '@/base/text';
import { phone } from '@/platform/os';
import { Poster, PosterPicture, type ShownPoster } from '@/shared/sharing/Poster';
import { Text } from '@/ui/Text';
import { getWeek, shortName, type PosterInfo } from './poster';

/**
 * Joined without a slash, so `wapserver` has to end with one.
 */
const PICTURES = `${settings.wapserver}static/images/`;

type Props = {
  /**
   * `hcon`, `d`, `d1` and `qr_code_url` are shown as they come and are not derived here. `content`
   * is not read at all, so whoever changes it must also set `hcon` anew.
   */
  info: PosterInfo;
  /** From `usePosterCapture`. */
  poster: ShownPoster;
};

/** What was reached by a punch, on a picture of the learner's choice. Friends get it as it stands here. */
export function PunchPoster({ info, poster }: Props) {
  // White also stands in for an empty text. The lines around the year and below the lunar date
  // take this colour too.
  const color = info.content_color || '#fff';
  // Anything without 早起, a missing subtitle included, counts as 早睡. With 早起 the poster says 连续早起,
  // 今日早起 and 起得早, otherwise 连续早睡, 今日早睡 and 睡得早.
  const isEarly = textOf(info.subtitle).includes('早起');
  const rule = isEarly ? '早起' : '早睡';
  // A plain function and not a component: a component made in here would be a new type at every
  // render, and React would mount its texts again. `more` can't carry a size or a colour, so the
  // poster's colour holds for every word.
  const words = (size: number, text: ReactNode, more?: Omit<WordsProps, 'size' | 'color' | 'children'>) => (
    <Words size={size} color={color} {...more}>
      {text}
    </Words>
  );
  // Later children are drawn over earlier ones, so the words must stay below both full-size
  // pictures in this list. Without `qr_code_url` the code is left out altogether, rather than
  // passed on as a needed picture that has no source.
  return (
    // The picture that is taken has square corners.
    <View style={styles.frame}>
      <Poster of={poster} style={styles.poster}>
        <PosterPicture
          source={info.background && pictureUrl(info.background)}
          isNeeded
          style={StyleSheet.absoluteFill}
        />
        <PosterPicture source={`${PICTURES}mc_001.png`} style={StyleSheet.absoluteFill} resizeMode="stretch" />
        <View style={styles.top}>
          <View style={styles.person}>
            <PosterPicture source={`${PICTURES}20201102103219.png`} style={styles.logo} />
            {/* Twelve characters stand beside the date, also in a wide font. */}
            {words(17, shortName(info.nickname), { lines: 1, style: styles.name })}
          </View>
          <View style={styles.date}>
            <View style={[styles.line, styles.year, { borderColor: color }]}>
              {words(17, printDay(info.time, 'YYYY年'))}
              {words(17, getWeek(info.time))}
            </View>
            {words(61, printDay(info.time, 'MM.DD'), { isFigure: true, style: styles.day })}
            <View style={[styles.line, styles.lunar, { borderColor: color }]}>
              {words(16, info.d)}
              {words(16, info.d1)}
            </View>
          </View>
        </View>
        <View style={styles.punch}>
          {words(20, `连续${rule}`)}
          <View style={styles.days}>
            {words(49, textOf(info.continues_num), { isFigure: true })}
            {words(17, '天')}
          </View>
          {words(20, `今日${rule}`, { style: styles.today })}
          {words(49, textOf(info.push_hour), { isFigure: true })}
          {words(17, `比${textOf(info.rankpre)}%的人${isEarly ? '起' : '睡'}得早`, { style: styles.rank })}
          <View style={styles.content}>{words(21, info.hcon, { style: styles.bold })}</View>
        </View>
        <View style={styles.code}>
          {words(15, textOf(info.scan_code_text).trim(), { style: styles.centred })}
          {info.qr_code_url ? <PosterPicture source={info.qr_code_url} isNeeded style={styles.picture} /> : null}
        </View>
      </Poster>
    </View>
  );
}

/**
 * The line height follows from `size`: 1.08 times for a figure, 1.35 times for other words. A
 * figure of 49 gets 52.92, a word of 20 gets 27.
 */
type WordsProps = {
  /** A design length. */
  size: number;
  color: string;
  /** One of the large numbers. */
  isFigure?: boolean;
  lines?: number;
  /**
   * Applied last, so it can override the size, the line height and the figure's font.
   */
  style?: StyleProp<TextStyle>;
  children: ReactNode;
};

/** It becomes a picture, so its words don't grow with the phone's text size. */
const Words = ({ size, color, isFigure, lines, style, children }: WordsProps) => (
  <Text
    lines={lines}
    allowFontScaling={false}
    style={[
      { fontSize: scaleSizeExact(size), lineHeight: scaleSizeExact(size * (isFigure ? 1.08 : 1.35)), color },
      isFigure && styles.figure,
      style,
    ]}
  >
    {children}
  </Text>
);

/**
 * `top` is 504 - 25 - 27 = 452 wide. The date takes at least 137 and the gap 11, which leaves 304
 * for the person; less the logo and its gap that is 236, enough for twelve full-width characters
 * of 17, which are 204. `content` is 68 high: two lines of 21 need 56.7, a third would not fit. It
 * ends at 25 + 356 = 381, just before the QR code, which begins at 397 if its caption is no wider.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center', borderRadius: corner.small, overflow: 'hidden' },
  poster: { width: scaleSize(504), height: scaleSize(616), backgroundColor: '#6F7A66' },
  // In one row, so that a long name ends before the date, however wide that is.
  top: {
    position: 'absolute',
    top: scaleSize(32),
    left: scaleSize(25),
    right: scaleSize(27),
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: scaleSize(11),
  },
  person: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(11) },
  name: { flexShrink: 1 },
  logo: { width: scaleSize(57), height: scaleSize(57) },
  date: { alignItems: 'center' },
  // As wide as the day between them, which other fonts draw wider.
  line: {
    alignSelf: 'stretch',
    minWidth: scaleSize(137),
    flexDirection: 'row',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
  },
  year: { borderTopWidth: 2, paddingVertical: scaleSize(3) },
  day: { marginVertical: scaleSize(4) },
  lunar: { paddingBottom: scaleSize(3) },
  punch: { position: 'absolute', top: scaleSize(300), left: scaleSize(25), right: scaleSize(25) },
  days: { flexDirection: 'row', alignItems: 'baseline', gap: scaleSize(6) },
  today: { marginTop: scaleSize(12) },
  rank: { marginTop: scaleSize(4) },
  content: { width: scaleSize(356), height: scaleSize(68), marginTop: scaleSize(20) },
  bold: { fontWeight: 'bold' },
  code: {
    position: 'absolute',
    bottom: scaleSize(18),
    right: scaleSize(25),
    alignItems: 'center',
    gap: scaleSize(6),
  },
  centred: { textAlign: 'center' },
  picture: { width: scaleSize(82), height: scaleSize(82) },
  // A phone without this font takes its own.
  figure: { fontFamily: phone.os === 'ios' ? 'D-DIN-PRO-Bold' : 'D-DIN-PRO-700-Bold', fontWeight: 'bold' },
});
