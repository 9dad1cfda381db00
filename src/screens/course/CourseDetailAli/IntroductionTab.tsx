import { StyleSheet, View } from 'react-native';
import { Image } from 'expo-image';

import { push } from '@/services/navigation';
import { colors } from '@/base/colors';
import { CampNoData } from '@/ui/CampNoData';
import { Text } from '@/ui/Text';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';

import type { SizedPicture } from './records';

/** The height that a picture has at the width of the screen. */
export function heightOf({ width, height }: SizedPicture): number {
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
        <Text look="tiny" color="white" lines={2} style={styles.note}>
          注:内容仅供参考，不作为医疗诊断依据
        </Text>
        <Text
          look="tiny"
          color="white"
          style={styles.link}
          accessibilityRole="link"
          onPress={() =>
            push('ws', { url: `${CONST.global.wapurl}static/datamem.html`, name: '青禾岚舟数据来源与内容说明' })
          }
        >
          数据来源说明
        </Text>
      </View>
    </View>
  ) : (
    <CampNoData emptymsg="课程信息正在加载中..." nodatastyle={styles.waiting} />
  );

const styles = StyleSheet.create({
  picture: { width: CONST.width, backgroundColor: colors.sand },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: scaleSize(28),
    backgroundColor: colors.brown,
  },
  note: { flexShrink: 1 },
  link: { marginLeft: scaleSize(20), textDecorationLine: 'underline' },
  waiting: { height: CONST.height, paddingTop: scaleSize(120) },
});
