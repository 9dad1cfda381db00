import { StyleSheet, Text, View } from 'react-native';

import { phone } from '@/platform/os';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { isBought, type CourseRecord } from './records';

type Props = {
  course: CourseRecord;
  /** The chapter being watched. */
  playing?: string;
  /** Leaves room for the page's back arrow. */
  besideArrow: boolean;
};

/** A course's name, its length, and whether it is the learner's. */
export function CourseTitle({ course, playing, besideArrow }: Props) {
  const { name, categorie_num, view_num, is_buy, try_play } = course;
  const chapters = Number(categorie_num) > 0;
  return (
    <View style={[styles.block, besideArrow && styles.besideArrow]}>
      {/* The opening book-title mark brings room of its own. */}
      <Text style={[styles.name, name?.includes('《') && styles.marked]}>{name}</Text>
      {(chapters || Number(view_num) > 0) && (
        <View style={styles.meta}>
          {chapters && <Text style={styles.count}>{categorie_num}章节</Text>}
          {phone.os === 'android' && (
            <>
              {chapters && <View style={styles.divider} />}
              {isBought(course) && <Text style={styles.badge}>已订阅</Text>}
              {same(is_buy, 0) && <Text style={[styles.badge, styles.trial]}>未订阅,仅可试看{try_play}分钟</Text>}
            </>
          )}
        </View>
      )}
      {playing && (
        <Text style={styles.playing} numberOfLines={1}>
          正在学习：{playing}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingVertical: scaleSize(28), backgroundColor: '#fff' },
  besideArrow: { paddingLeft: scaleSize(90) },
  name: {
    paddingHorizontal: scaleSize(32),
    fontSize: CONST.global.oneSize,
    lineHeight: scaleSize(50),
    fontWeight: 'bold',
    color: CONST.global.basicDarkColor,
  },
  marked: { paddingLeft: scaleSize(16) },
  meta: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(16), paddingHorizontal: scaleSize(32) },
  count: { fontSize: CONST.global.sixSize, color: CONST.global.basicLightColor },
  divider: {
    width: scaleSize(2),
    height: scaleSize(22),
    marginHorizontal: scaleSize(18),
    backgroundColor: '#DAD6CC',
  },
  badge: {
    paddingHorizontal: scaleSize(16),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: '#EFEDE8',
    fontSize: CONST.global.sevenSize,
    lineHeight: scaleSize(38),
    color: '#6B675F',
  },
  trial: { backgroundColor: '#E07A00', color: '#fff' },
  playing: {
    marginTop: scaleSize(16),
    paddingHorizontal: scaleSize(32),
    fontSize: CONST.global.sixSize,
    color: CONST.global.basicLightColor,
  },
});
