/*
 * Lays out what is told of one product: pictures, prices, name, description and related items. It
 * holds no state and asks the server for nothing; all data comes in as props, and the one thing it
 * gives back is the measured height of the gallery. Tag, notes, course tip and related items are
 * left out where their data is missing or doesn't apply, while a missing description gets a line
 * of its own.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, rowsOf, textOf } from '@/base/text';
import { ARROW } from '@/ui/BackArrow';
import { HtmlContentView } from '@/ui/HtmlContentView';
import { Img } from '@/ui/Img';
import { Span, Text } from '@/ui/Text';
import { relatedPrice } from '../parts/prices';
import { Gallery } from './Gallery';
import { Prices } from './Prices';

import type { Id } from '@/services/routeTypes';
import type { Item } from './product';

/**
 * The price is called sale_price here, while relatedPrice reads price, so RelatedItems copies it
 * over before the call.
 */
export type Related = { img_path?: string; name?: string; paymethod?: Id; sale_price?: Id; integral?: Id };

/** The one product whose notes are shown. */
const WITH_NOTES = 304;

/**
 * The order counts, because the number shown beside a step is its place plus one. The texts also
 * serve as React keys, so no two may be the same.
 */
const STEPS = ['点击立即兑换', '点击提交订单', '点击查看课程'];

type Props = {
  /**
   * Passed through Number before it is compared with WITH_NOTES, so the text "304" matches as well
   * as the number 304.
   */
  id: Id;
  /**
   * May be an empty object, which is what the screen passes where a record has no item. The
   * optional blocks then drop out and 暂无详情 stands in for the description.
   */
  item: Item;
  /**
   * An empty list takes away the whole block, heading included.
   */
  related: Related[];
  /** Hears how far down the pictures go. */
  onGallery: (end: number) => void;
};

/** All that is told of a product. */
export const ProductPage = ({ id, item, related, onGallery }: Props) => (
  <>
    <View style={styles.gallery} onLayout={({ nativeEvent }) => onGallery(nativeEvent.layout.height)}>
      <Gallery pictures={rowsOf(item.img_paths)} />
    </View>
    <View style={styles.words}>
      <Prices item={item} />
      <Text look="title">
        {item.sales_obj_desc ? <Span style={styles.tag}>{`#${item.sales_obj_desc}# `}</Span> : null}
        {item.name}
      </Text>
      {Number(id) === WITH_NOTES && item.trans_desc ? <Notes notes={textOf(item.trans_desc).split('\n')} /> : null}
    </View>
    {isOne(item.item_type) && <CourseTip />}
    <View style={styles.section}>
      <Text look="heading">详情</Text>
      <View style={styles.bar} />
    </View>
    {item.description && typeof item.description === 'string' ? (
      <HtmlContentView content={item.description} />
    ) : (
      <Text color="muted" center style={styles.none}>
        暂无详情
      </Text>
    )}
    {related.length > 0 && <RelatedItems items={related} />}
  </>
);

/**
 * Each line of the notes becomes a bordered label of its own: "a\nb" gives two. The place is the
 * key, since two lines may have the same words.
 */
const Notes = ({ notes }: { notes: string[] }) => (
  <View style={styles.notes}>
    {notes.map((note, place) => (
      <Text key={place} look="tiny" color="honey" style={styles.note}>
        {note}
      </Text>
    ))}
  </View>
);

/** How a course is reached once it is bought. */
const CourseTip = () => (
  <View style={styles.tip}>
    <Text look="heading">温馨提示</Text>
    <Text look="note">三步查看课程</Text>
    <View style={styles.steps}>
      {STEPS.map((step, place) => (
        <View key={step} style={styles.step}>
          <View style={styles.number}>
            <Text look="note" color="ink" bold>
              {place + 1}
            </Text>
          </View>
          <Text look="note" center>
            {step}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * Two cells take 90% of the width, and the remaining tenth is split in three: left edge, middle
 * gap and right edge. At a width of 400 a cell is 180 and the padding (400 - 360) / 3, about 13.3,
 * which leaves the same 13.3 between the cells. A share of 0.5 or more would leave no padding at
 * all.
 */
const CELL = CONST.width * 0.45;

/**
 * The items carry no id, so the place is the key. Names are cut to one line, which keeps the
 * prices of a row level.
 */
const RelatedItems = ({ items }: { items: Related[] }) => (
  <View style={styles.related}>
    <Text look="heading">相关内容</Text>
    <View style={styles.grid}>
      {items.map((item, place) => (
        <View key={place} style={styles.cell}>
          <Img imgUrl={item.img_path} width={CELL} borderRadius={corner.small} />
          <Text lines={1}>{item.name}</Text>
          <Text look="small" color="honey">
            {relatedPrice({ ...item, price: item.sale_price })}
          </Text>
        </View>
      ))}
    </View>
  </View>
);

/**
 * The view measured for onGallery is the one with the gallery style, so its minHeight is also the
 * least height the screen hears of, even for a product without pictures.
 */
const styles = StyleSheet.create({
  // Few pictures are as low as the way back, but some products have none.
  gallery: { minHeight: CONST.statusheight + ARROW + scaleSize(10) },
  words: { gap: scaleSize(12), padding: margin },
  tag: { fontSize: scaleSize(26), color: colors.honey },
  notes: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(12) },
  note: {
    paddingHorizontal: scaleSize(14),
    paddingVertical: scaleSize(2),
    borderWidth: 1,
    borderColor: colors.orange,
    borderRadius: scaleSize(8),
  },
  tip: {
    marginHorizontal: margin,
    marginBottom: scaleSize(24),
    padding: scaleSize(28),
    borderRadius: corner.card,
    backgroundColor: colors.cream,
  },
  steps: { flexDirection: 'row', marginTop: scaleSize(20) },
  step: { flex: 1, alignItems: 'center', gap: scaleSize(8) },
  number: {
    width: scaleSize(44),
    height: scaleSize(44),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.brand,
  },
  section: {
    alignItems: 'center',
    paddingVertical: scaleSize(20),
    borderTopWidth: scaleSize(16),
    borderTopColor: colors.ground,
  },
  bar: { width: scaleSize(38), height: scaleSize(8), borderRadius: corner.round, backgroundColor: colors.brand },
  none: { paddingVertical: scaleSize(80) },
  related: { gap: scaleSize(24), padding: (CONST.width - 2 * CELL) / 3 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: scaleSize(32) },
  cell: { width: CELL, gap: scaleSize(8) },
});
