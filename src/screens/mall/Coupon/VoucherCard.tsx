/*
 * Draws one voucher: the amount on the left, title and days beside it, and the notes as HTML
 * underneath. It holds no state. `stamp` decides whether the voucher is over: with one, the amount
 * turns grey, the stamp is laid over the card and the button to use it is gone. `showcontent` on
 * the voucher decides whether the notes are open, and presses go back to the owner through `onUse`
 * and `onFold`. The days come from `displayStart` and `displayEnd`, so a voucher has to pass
 * through `readyToShow` before it gets here.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { isOne, textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { HtmlText, type HtmlLook } from '@/ui/HtmlText';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { sizeOfAmount, type Voucher } from './voucher';

type Props = {
  voucher: Voucher;
  /** What has become of it; nothing as long as it can be used. */
  stamp?: string;
  /**
   * Can only be called while there is no `stamp`, as the button is not drawn with one.
   */
  onUse: () => void;
  /**
   * The owner has to hand in a voucher with `showcontent` turned round; the card does not remember
   * the press.
   */
  onFold: () => void;
};

/**
 * Serves twice: as the margin at each side of the notes and, doubled, as what is taken off the
 * screen's width for `HtmlText`. Both have to change together, or the HTML is laid out for another
 * width than it has.
 */
const NOTES_MARGIN = scaleSize(34);

/**
 * Shared by the tags `strong` and `b`, so that both look the same.
 */
const strong = { color: colors.ink, fontWeight: 'bold' } as const;
/**
 * Shared by `ul` and `ol`; the padding on the left is the room in which the markers stand.
 */
const list = { marginVertical: scaleSize(6), paddingLeft: scaleSize(32) };
/** For the `HtmlTexts` around the list. */
export const notesHtml: HtmlLook = {
  base: { color: colors.muted, fontSize: scaleSize(24), lineHeight: scaleSize(38) },
  tags: { p: { marginVertical: scaleSize(6) }, strong, b: strong, ul: list, ol: list },
  hasMarkers: true,
};

/** A voucher, and below it the notes on its use. */
export const VoucherCard = ({ voucher, stamp, onUse, onFold }: Props) => (
  <View>
    <Card style={styles.card}>
      <Amount voucher={voucher} isOver={!!stamp} />
      <View style={styles.words}>
        <Text look="heading" lines={1} style={styles.title}>
          {voucher.title}
        </Text>
        <Text look="note">{`领取时间 ${voucher.displayStart}`}</Text>
        <Text look="note">{`有效期至 ${voucher.displayEnd}`}</Text>
        <View style={styles.foot}>
          <Pressable
            style={styles.fold}
            onPress={onFold}
            hitSlop={12}
            accessibilityRole="button"
            aria-expanded={voucher.showcontent}
          >
            <Text look="note" color="ink">
              使用说明
            </Text>
            <Icon name={voucher.showcontent ? 'chevron-up' : 'chevron-down'} size={26} color={colors.muted} />
          </Pressable>
          {!stamp && <SmallButton title="去使用" look="main" onPress={onUse} />}
        </View>
      </View>
      {stamp && <Stamp text={stamp} />}
      {isOne(voucher.is_receive) && (
        <Text look="tiny" bold color="white" style={styles.gift}>
          赠
        </Text>
      )}
    </Card>
    {voucher.content && voucher.showcontent ? (
      <View style={styles.notes}>
        <HtmlText html={voucher.content} width={CONST.width - 2 * NOTES_MARGIN} />
      </View>
    ) : null}
  </View>
);

/**
 * The coloured panel with the worth of the voucher and the least to be spent. Its two notches are
 * circles in the colour of the page, centred on the right corners; the card cuts off what sticks
 * out, so they look like holes punched in its edge.
 */
function Amount({ voucher, isOver }: { voucher: Voucher; isOver: boolean }) {
  // Stays a text, because its length sets the size of the letters: "0.00" has 4 characters and
  // gets the full 52, "100.00" has 6 and gets 140 / 3.48, rounded down to 40.
  const amount = textOf(voucher.discount_money) || '0.00';
  const color = isOver ? 'muted' : 'brown';
  return (
    <View style={[styles.amount, isOver && styles.over]}>
      <View style={styles.line}>
        <Text look="small" bold color={color}>
          ￥
        </Text>
        <Text look="figure" lines={1} color={color} style={{ fontSize: scaleSize(sizeOfAmount(amount)) }}>
          {amount}
        </Text>
      </View>
      <Text look="tiny" color={color} center>
        {`满${textOf(voucher.money) || '0.00'}可用`}
      </Text>
      <View style={[styles.notch, styles.top]} />
      <View style={[styles.notch, styles.bottom]} />
    </View>
  );
}

/**
 * Out of the flow of the card, so the words keep their places with or without it.
 */
const Stamp = ({ text }: { text: string }) => (
  <View style={styles.stamp}>
    <Text look="tiny" bold>
      {text}
    </Text>
  </View>
);

/**
 * The full width of a notch; half of it is the offset that puts its centre on the corner.
 */
const NOTCH = scaleSize(24);

const styles = StyleSheet.create({
  card: { flexDirection: 'row', padding: 0, overflow: 'hidden' },
  amount: { width: scaleSize(212), alignItems: 'center', justifyContent: 'center', backgroundColor: colors.butter },
  over: { backgroundColor: colors.sand },
  line: { flexDirection: 'row', alignItems: 'center' },
  notch: {
    position: 'absolute',
    right: -NOTCH / 2,
    width: NOTCH,
    height: NOTCH,
    borderRadius: corner.round,
    backgroundColor: colors.ground,
  },
  top: { top: -NOTCH / 2 },
  bottom: { bottom: -NOTCH / 2 },
  words: { flex: 1, gap: scaleSize(4), paddingVertical: scaleSize(24), paddingHorizontal: scaleSize(28) },
  title: { marginRight: scaleSize(24) },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: scaleSize(56),
    marginTop: scaleSize(8),
  },
  fold: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(4) },
  // Clear of the title, and of the sign for a gift in the corner.
  stamp: {
    position: 'absolute',
    top: scaleSize(72),
    right: scaleSize(24),
    width: scaleSize(108),
    height: scaleSize(108),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: scaleSize(4),
    borderColor: colors.faint,
    borderRadius: corner.round,
    transform: [{ rotate: '-18deg' }],
  },
  gift: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: scaleSize(14),
    borderBottomLeftRadius: corner.small,
    backgroundColor: colors.red,
    overflow: 'hidden',
  },
  notes: { marginHorizontal: NOTES_MARGIN, paddingTop: scaleSize(16) },
});
