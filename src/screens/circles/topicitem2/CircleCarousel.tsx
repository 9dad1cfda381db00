/*
 * Loads the circles and shows them in pages of four, where each entry opens that circle's posts.
 * `useCircles` makes the request and hands out only its view, so that the screen can give the same
 * view to the carousel and to its feed. Until there is a record, `Loaded` stands in a box of the
 * same outer height, so the posts below don't jump when the circles arrive.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { settings } from '@/base/settings';
import { same, wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { push } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { CASES } from '@/shared/posts/post';
import { Carousel } from '@/ui/Carousel';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type Circle = { id: Id; img?: string; title?: string; topic_num?: Id };

/**
 * Each entry is half as wide as the page, so four make two lines. Another number here needs
 * another `minHeight` and `HEIGHT` as well.
 */
const A_PAGE = 4;
const HEIGHT = scaleSize(272);

/** The circles that can be entered; talks about cases have a tab of their own elsewhere. */
const readPages = ({ list }: { list?: Circle[] }): Circle[][] => {
  // An answer without a list counts as an empty one and gives no pages.
  const circles = (list ?? []).filter(({ id }) => !same(id, CASES));
  // Rounding up keeps the rest: nine circles make pages of four, four and one.
  return Array.from({ length: Math.ceil(circles.length / A_PAGE) }, (_, page) =>
    circles.slice(page * A_PAGE, (page + 1) * A_PAGE),
  );
};

/**
 * One request, with no second page after it. The cases are taken out only afterwards, so if they
 * are among 16 entries, 15 circles remain, still on four pages.
 */
export const useCircles = () =>
  useRecord({ url: circleApi.topicTypeList, params: { pageNo: 1, pageSize: 16 }, read: readPages }).view;

/** All circles, four at a time. */
export const CircleCarousel = ({ view }: { view: ReturnType<typeof useCircles> }) => (
  <View style={styles.circles}>
    {view.record ? (
      <Carousel pages={view.record} height={HEIGHT} onLight>
        {circles => (
          <View style={styles.page}>
            {circles.map(circle => (
              <CircleEntry key={circle.id} circle={circle} />
            ))}
          </View>
        )}
      </Carousel>
    ) : (
      <View style={[styles.page, styles.coming]}>
        <Loaded {...view} small waiting={null}>
          {null}
        </Loaded>
      </View>
    )}
  </View>
);

/**
 * `||` gives the default cover for an empty `img` too, not just for a missing one.
 */
const CircleEntry = ({ circle: { id, img, title, topic_num } }: { circle: Circle }) => (
  <Pressable
    style={({ pressed }) => [styles.circle, pressed && styles.pressed]}
    onPress={() => push('topicitem', { id })}
    accessibilityRole="button"
  >
    <Image source={pictureUrl(img || settings.defaultCover)} style={styles.picture} transition={150} />
    <View style={styles.name}>
      <Text look="small" bold lines={1}>
        {title}
      </Text>
      <Text look="note" lines={1}>
        {wholeNumber(topic_num)}个讨论
      </Text>
    </View>
  </Pressable>
);

/** Two lines of circles make a page, also where the last one has fewer. */
const LINE = scaleSize(112);

/**
 * The height of `circles` includes its padding, so exactly `HEIGHT` is left for the carousel.
 * `minHeight` keeps a page with one or two circles as tall as a full one. `coming` is applied
 * after `page` and replaces its `alignContent`.
 */
const styles = StyleSheet.create({
  circles: { height: scaleSize(20) + HEIGHT, paddingTop: scaleSize(20) },
  page: {
    minHeight: 2 * LINE,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    marginHorizontal: margin,
    borderRadius: corner.card,
    backgroundColor: colors.ground,
  },
  coming: { alignItems: 'center', justifyContent: 'center', alignContent: 'center' },
  circle: {
    width: '50%',
    height: LINE,
    flexDirection: 'row',
    alignItems: 'center',
    gap: scaleSize(16),
    paddingHorizontal: scaleSize(20),
  },
  pressed: { opacity: 0.7 },
  picture: { width: scaleSize(72), height: scaleSize(72), borderRadius: corner.small, backgroundColor: colors.sand },
  name: { flex: 1 },
});
