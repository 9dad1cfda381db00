/*
 * Draws the heading of a course: its name, a row of facts and, when a chapter's name is passed, a
 * line that says what is being studied. The badges about the subscription appear on Android alone.
 * `view_num` is not printed; it just helps to decide whether the row is there.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { isNull, same } from '@/base/text';
import { phone } from '@/platform/os';
import { Text } from '@/ui/Text';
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
  // A count of '12' gives true; 0 and a missing count, which becomes NaN, give false. Being a
  // boolean, it can stand before `&&` without a bare 0 being rendered outside a `Text`, which
  // React Native refuses.
  const chapters = Number(categorie_num) > 0;
  // The two badges have separate conditions, so a course that meets neither shows none. With a
  // `try_play` of 5 the second one reads 未订阅,仅可试看5分钟.
  return (
    <View style={[styles.block, besideArrow && styles.besideArrow]}>
      {/* The opening book-title mark brings room of its own. */}
      <Text look="title" style={[styles.inset, name?.includes('《') && styles.marked]}>
        {name}
      </Text>
      {(chapters || Number(view_num) > 0) && (
        <View style={styles.meta}>
          {chapters && <Text look="note">{categorie_num}章节</Text>}
          {phone.os === 'android' && (
            <>
              {chapters && <View style={styles.divider} />}
              {isBought(course) && (
                <Text look="tiny" color="soft" style={styles.badge}>
                  已订阅
                </Text>
              )}
              {same(is_buy, 0) && (
                <Text look="tiny" color="brown" style={[styles.badge, styles.trial]}>
                  {isNull(try_play) ? '未订阅' : `未订阅,仅可试看${try_play}分钟`}
                </Text>
              )}
            </>
          )}
        </View>
      )}
      {playing && (
        <Text look="note" lines={1} style={[styles.inset, styles.playing]}>
          正在学习：{playing}
        </Text>
      )}
    </View>
  );
}

/**
 * `paddingLeft` overrides the left half of `paddingHorizontal`, so `marked` starts the name at 16
 * instead of 32. `besideArrow` sits on the block around it and adds to that: the name then starts
 * at 122, or 106 with the mark.
 */
const styles = StyleSheet.create({
  block: { paddingVertical: scaleSize(28), backgroundColor: colors.white },
  besideArrow: { paddingLeft: scaleSize(90) },
  inset: { paddingHorizontal: scaleSize(32) },
  marked: { paddingLeft: scaleSize(16) },
  meta: { flexDirection: 'row', alignItems: 'center', marginTop: scaleSize(16), paddingHorizontal: scaleSize(32) },
  divider: {
    width: scaleSize(2),
    height: scaleSize(22),
    marginHorizontal: scaleSize(18),
    backgroundColor: colors.edge,
  },
  badge: {
    paddingHorizontal: scaleSize(16),
    paddingVertical: scaleSize(2),
    borderRadius: scaleSize(8),
    overflow: 'hidden',
    backgroundColor: colors.sand,
  },
  trial: { backgroundColor: colors.cream },
  playing: { marginTop: scaleSize(16) },
});
