/*
 * Shows a course's introduction as a column of pictures as wide as the screen, closed by the
 * source note. Each picture's height is worked out from its recorded size before it loads, so the
 * page does not shift; the slides tab uses the same calculation.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { SourceNote } from '@/shared/details/SourceNote';
import { CampNoData } from '@/ui/CampNoData';
import { Image } from '@/ui/Image';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';

import type { SizedPicture } from './records';

/** The height that a picture has at the width of the screen. */
export function heightOf({ width, height }: SizedPicture): number {
  // A picture of 750 by 1500 has the ratio 2 and becomes twice as high as the screen is wide. A
  // missing size gives NaN and a zero width gives Infinity or NaN; these fail the test below and
  // get the fixed height.
  const ratio = Number(height) / Number(width);
  return ratio > 0 && ratio < Infinity ? ratio * CONST.width : scaleSize(420);
}

export const IntroductionTab = ({ pictures }: { pictures?: SizedPicture[] }) =>
  pictures?.length ? (
    <View>
      {pictures.map((picture, i) => (
        <Image
          key={i}
          source={pictureUrl(picture.img)}
          style={[styles.picture, { height: heightOf(picture) }]}
          contentFit="contain"
          transition={150}
        />
      ))}
      <View style={styles.foot}>
        <SourceNote color="white" />
      </View>
    </View>
  ) : (
    <CampNoData emptymsg="课程信息正在加载中..." nodatastyle={styles.waiting} />
  );

const styles = StyleSheet.create({
  picture: { width: CONST.width, backgroundColor: colors.sand },
  foot: { padding: scaleSize(28), backgroundColor: colors.brown },
  waiting: { height: CONST.height, paddingTop: scaleSize(120) },
});
