import { StyleSheet, Text, View } from 'react-native';
import { Image } from 'expo-image';

import { push } from '@/services/navigation';
import { CampNoData } from '@/ui/CampNoData';
import { CONST } from '@/base/CONST';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';

import type { SizedPicture } from './records';

/** The height that a picture has at the width of the screen. */
export function heightOf({ width, height }: SizedPicture): number {
  const ratio = Number(height) / Number(width);
  return ratio > 0 && ratio < Infinity ? ratio * CONST.width : scaleSize(420);
}

export const IntroductionTab = ({ pictures, onLeave }: { pictures?: SizedPicture[]; onLeave: () => void }) =>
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
        <Text style={styles.note} numberOfLines={2}>
          注:内容仅供参考，不作为医疗诊断依据
        </Text>
        <Text
          style={[styles.note, styles.link]}
          accessibilityRole="link"
          onPress={() => {
            onLeave();
            push('ws', {
              url: `${CONST.global.wapurl}static/datamem.html`,
              name: '青禾岚舟数据来源与内容说明',
            });
          }}
        >
          数据来源说明
        </Text>
      </View>
    </View>
  ) : (
    <CampNoData emptymsg="课程信息正在加载中..." nodatastyle={styles.waiting} />
  );

const styles = StyleSheet.create({
  picture: { width: CONST.width, backgroundColor: '#EFEADD' },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    padding: scaleSize(28),
    backgroundColor: '#3B2C1C',
  },
  note: { flexShrink: 1, fontSize: CONST.global.sevenSize, lineHeight: scaleSize(36), color: '#EFE4CF' },
  link: { marginLeft: scaleSize(20), textDecorationLine: 'underline' },
  waiting: { height: CONST.height, paddingTop: scaleSize(120) },
});
