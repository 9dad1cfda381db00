/*
 * Draws what stands above the posts of one label: the teachers' circle's banner with its figures,
 * the label's name and number of topics, and the tabs for the order. The order is not kept here:
 * the current tab is read from `feed.choice.typetab` and a tap goes back through `feed.choose`, so
 * the feed remains its one owner.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { margin } from '@/base/lengths';
import { pictureUrl, replaceLegacyDomain } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { wholeNumber } from '@/base/text';
import { bareLabel } from '@/shared/labels/labels';
import { Image } from '@/ui/Image';
import { TabLine } from '@/ui/TabLine';
import { Text } from '@/ui/Text';
import { TalkFigures } from '../parts/teachersCircle/Pill';

import type { Id } from '@/services/routeTypes';
import type { Feed } from '../parts/feed/useFeed';
import type { TeachersCircle } from '../parts/teachersCircle/useTeachersCircle';

/**
 * Both may be absent, as the screen starts with an empty object. The count is then drawn only if
 * `wholeNumber` makes more than 0 of it.
 */
export type LabelInfo = { label_name?: string; topic_num?: Id };

/**
 * The screen sends these ids as `sort`, and starts with 1.
 */
const ORDERS = [
  { id: 1, label: '最热' },
  { id: 2, label: '最新' },
];

type Props = { label: LabelInfo; circle: TeachersCircle; feed: Feed };

/** What a label stands for, on the teachers' circle's picture, and the order of its posts. */
export const LabelHeader = ({ label, circle, feed }: Props) => (
  <>
    <View style={styles.picture}>
      <Image
        source={circle.banner && replaceLegacyDomain(pictureUrl(circle.banner))}
        style={StyleSheet.absoluteFill}
        transition={200}
      />
      <TalkFigures circle={circle} />
    </View>
    <View style={styles.name}>
      <Text look="title" style={styles.label}>{`#${bareLabel(label.label_name)}`}</Text>
      {wholeNumber(label.topic_num) > 0 && (
        <Text look="note" style={styles.figure}>
          {wholeNumber(label.topic_num)}话题
        </Text>
      )}
    </View>
    <TabLine tabs={ORDERS} current={feed.choice.typetab} onChange={typetab => feed.choose({ typetab })} />
  </>
);

/**
 * `label` may shrink and `figure` may not, so a long name gives way and the count keeps its width.
 */
const styles = StyleSheet.create({
  picture: {
    height: scaleSize(320),
    alignItems: 'flex-start',
    justifyContent: 'flex-end',
    paddingHorizontal: margin,
    paddingBottom: scaleSize(24),
    backgroundColor: colors.sand,
  },
  name: {
    flexDirection: 'row',
    alignItems: 'baseline',
    gap: scaleSize(20),
    paddingTop: scaleSize(24),
    paddingHorizontal: margin,
  },
  label: { flexShrink: 1 },
  figure: { flexShrink: 0 },
});
