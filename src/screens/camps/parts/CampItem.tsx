/*
 * Draws a class as a row with its picture beside its words, and a grey shape of the same build for
 * the time before it is known. The state of the class appears on the picture only in a list, and
 * the link to the letter of admission only on request. Both the row and its shape use the same
 * card, picture and word styles, so a change there moves them together.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { PlaceholderImage } from '@/ui/PlaceholderImage';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/** A class as the academy lists it. */
export type CampRecord = {
  id: Id;
  name?: string;
  /**
   * Without it the image gets no source at all, instead of an address made from nothing.
   */
  img?: string;
  /** When people study in it. */
  time?: string;
  /**
   * Missing or empty, it is shown as 0.
   */
  usercount?: Id;
  /**
   * Turned into text before it is looked up, so 1 and '1' both read 学习中.
   */
  active_state?: Id;
};

/**
 * A value that has no entry here, a missing one included, finds undefined, and StateBadge then
 * draws nothing.
 */
const STATES: Record<string, string | undefined> = { 1: '学习中', 2: '报名中', 3: '已结束' };

type Props = {
  item: CampRecord;
  /** In a list the picture says how far the class is. */
  type?: 'list';
  /** With the link to the letter of admission. */
  note?: boolean;
  /**
   * Called by the link alone, so it has no effect unless note is set.
   */
  handleEntrance?: () => void;
};

/** A class: its picture, its name, when it studies and with how many. */
export const CampItem = ({ item, type, note = false, handleEntrance }: Props) => (
  <View style={styles.card}>
    <View>
      <PlaceholderImage source={item.img ? pictureUrl(item.img, 'smallCardCover') : undefined} style={styles.picture} />
      {type === 'list' && <StateBadge state={STATES[String(item.active_state)]} />}
    </View>
    <View style={styles.words}>
      <Text bold lines={1}>
        {item.name}
      </Text>
      <Text look="note" lines={1}>
        学习时间：{item.time}
      </Text>
      <Text look="note" lines={1}>
        报名人数：{item.usercount || 0}
      </Text>
      {note && (
        <Pressable style={styles.link} onPress={handleEntrance} hitSlop={8} accessibilityRole="button">
          <Text look="note" color="brown" lines={1} style={styles.linkText}>
            点我查看入学通知书
          </Text>
          <Icon name="chevron-forward" size={24} color={colors.brown} />
        </Pressable>
      )}
    </View>
  </View>
);

/** Its shape, until it is known. */
export const CampItemShape = () => (
  <View style={styles.card}>
    <View style={[styles.picture, styles.shape]} />
    <View style={styles.words}>
      {[280, 220, 160, 240].map(width => (
        <View key={width} style={[styles.line, styles.shape, { width: scaleSize(width) }]} />
      ))}
    </View>
  </View>
);

/**
 * Lies over the lower right corner of the picture and relies on the plain View around both for its
 * position.
 */
const StateBadge = ({ state }: { state?: string }) =>
  state ? (
    <View style={styles.badge}>
      <Text look="tiny" color="white">
        {state}
      </Text>
    </View>
  ) : null;

/**
 * The badge is a sibling of the picture, so the picture's hidden overflow does not clip it; its
 * lower right radius repeats the picture's 4 for that reason. A line of the shape takes 24 plus a
 * margin of 6 above and below, 36 before scaling, to stand in for a line of text.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: scaleSize(24), paddingHorizontal: margin, paddingVertical: scaleSize(24) },
  picture: { width: scaleSize(232), height: scaleSize(130), borderRadius: scaleSize(4), overflow: 'hidden' },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingHorizontal: scaleSize(12),
    borderTopLeftRadius: corner.small,
    borderBottomRightRadius: scaleSize(4),
    backgroundColor: colors.shade,
  },
  words: { flex: 1, justifyContent: 'center', gap: scaleSize(4) },
  shape: { backgroundColor: colors.sand },
  line: { height: scaleSize(24), marginVertical: scaleSize(6), borderRadius: scaleSize(4) },
  link: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
  linkText: { flexShrink: 1 },
});
