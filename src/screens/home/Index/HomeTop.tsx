/*
 * Draws the pictures that the landing tab gets from the server: the large banners, the icons, and
 * the advertisements between the cards. Each part hands the pressed item back through `onPress`
 * and leaves its meaning to the caller. The placeholder for the icons uses the same styles as the
 * real ones, so a change to those styles keeps both in step.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { CONST } from '@/base/CONST';
import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { Card } from '@/ui/Card';
import { Carousel } from '@/ui/Carousel';
import { Image } from '@/ui/Image';
import { Text } from '@/ui/Text';

import type { HomeAdItem } from './snapshot';

type Press = { onPress: (item: HomeAdItem) => void };

const BANNER_HEIGHT = scaleSize(680);
/**
 * Worked out once, when the module loads, so it does not follow a later change of the window's
 * width.
 */
const AD_WIDTH = CONST.width - 2 * margin;

/**
 * The outer view keeps its height without banners, so the content below stays where it is when
 * they arrive. The number of banners is the carousel's key: going from 2 to 3 mounts a new
 * carousel, while another list of 3 updates the one that is there.
 */
export const Banners = ({ banners, onPress }: Press & { banners: HomeAdItem[] }) => (
  <View style={styles.banners}>
    {banners.length > 0 && (
      <Carousel key={banners.length} pages={banners} height={BANNER_HEIGHT}>
        {banner => (
          <Pressable
            style={styles.fill}
            onPress={() => onPress(banner)}
            accessibilityRole="button"
            accessibilityLabel={banner.ad_title}
          >
            <Image source={pictureUrl(banner.img_path ?? '')} style={styles.fill} transition={200} />
          </Pressable>
        )}
      </Carousel>
    )}
  </View>
);

/**
 * An empty list gives `false`, which React draws as nothing, so no empty card is left behind.
 */
export const IconTabs = ({ tabs, onPress }: Press & { tabs: HomeAdItem[] }) =>
  tabs.length > 0 && (
    <Card style={styles.tabs}>
      {tabs.map((tab, i) => (
        <Pressable key={i} style={styles.tab} onPress={() => onPress(tab)} accessibilityRole="button">
          <Image source={pictureUrl(tab.img_path ?? '')} style={styles.icon} contentFit="contain" />
          <Text lines={1}>{tab.ad_title}</Text>
        </Pressable>
      ))}
    </Card>
  );

/** The shape of two rows of icons, so that the page does not jump when they come. */
export const ComingTabs = () => (
  <Card style={styles.tabs}>
    {Array.from({ length: 10 }, (_, i) => (
      <View key={i} style={styles.tab} aria-hidden>
        <View style={[styles.icon, styles.coming]} />
        <Text> </Text>
      </View>
    ))}
  </Card>
);

/** The advertisements of one of the two places among the cards. */
export const StudyAds = ({ ads, slot, onPress }: Press & { ads: HomeAdItem[]; slot: 1 | 2 }) =>
  ads
    .filter(ad => Number(ad.sort) === slot)
    .map((ad, i) => (
      <Pressable
        key={`${slot}-${i}`}
        onPress={() => onPress(ad)}
        accessibilityRole="button"
        accessibilityLabel={ad.ad_title}
      >
        <Image source={pictureUrl(ad.img_path ?? '')} style={styles.ad} transition={200} />
      </Pressable>
    ));

/**
 * An advertisement keeps the ratio 234 to 702, a third of its width: 351 wide makes 117 high. The
 * sand colour behind banners and advertisements fills their place until the picture is there.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  banners: { height: BANNER_HEIGHT, backgroundColor: colors.sand },
  tabs: { flexDirection: 'row', flexWrap: 'wrap', padding: 0, paddingTop: scaleSize(32), paddingBottom: scaleSize(8) },
  // A little less than a fifth: rounded up, five of those would not fit in a row.
  tab: { width: '19.99%', alignItems: 'center', gap: scaleSize(6), marginBottom: scaleSize(24) },
  icon: { width: scaleSize(48), height: scaleSize(48) },
  coming: { borderRadius: corner.small, backgroundColor: colors.sand },
  ad: {
    width: AD_WIDTH,
    height: AD_WIDTH * (234 / 702),
    alignSelf: 'center',
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
});
