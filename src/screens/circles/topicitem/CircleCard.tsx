/*
 * Draws the head of a circle's screen: the way back, title, description, figures and owner over
 * the circle's blurred picture. Everything comes from one record's view. The card is laid out
 * before the record is there, and only the two figures are wrapped in `Loaded`, so waiting or
 * failing never takes the back button away.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { beginningOf, wholeNumber } from '@/base/text';
import { goBack } from '@/services/navigation';
import { type useRecord } from '@/services/useRecord';
import { Avatar } from '@/shared/people/Avatar';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

/**
 * Every field is optional, because the card is also drawn from an empty object.
 */
export type Circle = {
  img?: string;
  title?: string;
  description?: string;
  topic_num?: Id;
  view_num?: Id;
  /** Whose circle it is. */
  nickname?: string;
  head?: string;
};

const LONGEST = 50;
/**
 * A text of 50 characters stays whole; one of 51 is cut by `beginningOf` and gets three dots. A
 * missing description counts as an empty text.
 */
const shortened = (text = '') => (text.length > LONGEST ? `${beginningOf(text, LONGEST)}...` : text);

/** What a circle is about, on its own picture. */
export const CircleCard = ({ view }: { view: ReturnType<typeof useRecord<Circle>>['view'] }) => {
  // With the empty object each field reads as undefined: the title becomes a space that keeps its
  // line, and picture and owner are left out.
  const circle = view.record ?? {};
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        {circle.img ? (
          <Image source={pictureUrl(circle.img)} style={StyleSheet.absoluteFill} blurRadius={10} transition={200} />
        ) : null}
        <View style={[StyleSheet.absoluteFill, styles.veil]} />
      </View>
      <Pressable style={styles.back} onPress={goBack} hitSlop={12} accessibilityRole="button" accessibilityLabel="返回">
        <Icon name="chevron-back" size={48} />
      </Pressable>
      <Text look="figure" lines={1}>
        {/* A plain space has no height in a browser. */}
        {circle.title || '\u00a0'}
      </Text>
      <Text look="note" color="ink" lines={2} style={styles.description}>
        {shortened(circle.description)}
      </Text>
      <View style={styles.line}>
        <Loaded {...view} small waiting={<Text look="note"> </Text>}>
          <Text look="note" color="ink" style={styles.figure}>
            {wholeNumber(circle.topic_num)}个讨论
          </Text>
          <Text look="note" color="ink" style={styles.figure}>
            {wholeNumber(circle.view_num)}次浏览
          </Text>
        </Loaded>
        {circle.nickname ? (
          <View style={styles.owner}>
            {circle.head ? <Avatar head={circle.head} size={40} kind="detailAvatar" /> : null}
            <Text look="note" color="ink" lines={1} style={styles.name}>
              {circle.nickname}
            </Text>
            <Icon name="shield-checkmark" size={28} color={colors.brand} />
          </View>
        ) : null}
      </View>
      <View style={styles.end} />
    </View>
  );
};

/**
 * In `picture` the `bottom` after `inset` overrides it for that one edge. The fixed height of
 * `description` keeps the card from growing when the text arrives. `owner` is pushed to the right
 * and may shrink, so a long nickname is cut before the figures are. The negative margin of `end`
 * undoes the card's padding, which lets the rounded white edge reach both sides.
 */
const styles = StyleSheet.create({
  card: { paddingTop: CONST.statusheight, paddingHorizontal: margin },
  // It ends behind the white sheet: at the same edge a fraction of a pixel would be left of it.
  picture: { position: 'absolute', inset: 0, bottom: scaleSize(4), backgroundColor: colors.cream, overflow: 'hidden' },
  veil: { backgroundColor: 'rgba(255,250,238,0.5)' },
  back: { height: scaleSize(88), justifyContent: 'center', alignSelf: 'flex-start' },
  description: { height: scaleSize(72), marginTop: scaleSize(12) },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(24), marginVertical: scaleSize(24) },
  figure: { flexShrink: 0 },
  owner: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: scaleSize(8), marginLeft: 'auto' },
  name: { flexShrink: 1 },
  end: {
    height: scaleSize(32),
    marginHorizontal: -margin,
    borderTopLeftRadius: corner.large,
    borderTopRightRadius: corner.large,
    backgroundColor: colors.white,
  },
});
