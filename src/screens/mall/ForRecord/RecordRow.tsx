/*
 * Draws one order of the list and offers what fits its kind: a course is shared, a book is read,
 * goods have their parcel number copied. Pressing anywhere else leads to the order itself.
 * `item_type` is compared through `same`, in the name, the state of the parcel and the button
 * alike, so a new kind has to be thought of in all three.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { same, textOf } from '@/base/text';
import { push } from '@/services/navigation';
import { openStored } from '@/services/openStored';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';
import { CopyNumber } from '../parts/CopyNumber';
import { BOOK, bookName, GOODS, isAmount, VIDEO, type ExchangeRecord } from './record';

type Props = { record: ExchangeRecord; onShare: () => void };

/** An order: what it was, what it cost, and what can be done with it. */
export function RecordRow({ record, onShare }: Props) {
  // Given to the card and again to the name inside it: with buttons in the card, the name is what
  // a screen reader can press to reach the order.
  const open = () => push('Exchangedetail', { id: record.id });
  return (
    <Card onPress={open} hasButtons style={styles.record}>
      <View style={styles.line}>
        <Pressable style={styles.name} onPress={open} accessibilityRole="button">
          <Text bold>{same(record.item_type, BOOK) ? bookName(record.name) : record.name}</Text>
          {same(record.item_type, BOOK) && <BookTag />}
        </Pressable>
        <Amounts record={record} />
      </View>
      <View style={[styles.line, styles.foot]}>
        <View style={styles.state}>
          <Text look="note">{record.no}</Text>
          {same(record.item_type, GOODS) && (
            <Text look="note">{record.transno ? `[${record.transname ?? ''}]${record.transno}` : '暂未发货'}</Text>
          )}
          <Text look="note">{record.paytime}</Text>
        </View>
        <UseButton record={record} onShare={onShare} />
      </View>
    </Card>
  );
}

/**
 * Lies over the start of the name, out of the flow. `bookName` puts three wide blanks there, so
 * the tag covers no letters; width of tag and number of blanks belong together.
 */
const BookTag = () => (
  <View style={styles.tag}>
    <Text look="tiny" color="brown">
      电子书
    </Text>
  </View>
);

/**
 * An order may have cost money, points or both, and each shows only if it is not zero: "12.50" and
 * 30 give "12.50元" above "+30", while "0.00" and 30 give "+30" alone.
 */
const Amounts = ({ record: { orderpaymoney, integernumber } }: Pick<Props, 'record'>) => (
  <View style={styles.amounts}>
    {isAmount(orderpaymoney) && <Text color="honey">{`${textOf(orderpaymoney)}元`}</Text>}
    {isAmount(integernumber) && (
      <View style={styles.points}>
        <Text color="honey">{`+${textOf(integernumber)}`}</Text>
        <Icon name="leaf" size={28} color={colors.amber} />
      </View>
    )}
  </View>
);

/**
 * At most one button for each order; a kind that is not listed gets none.
 */
function UseButton({ record: { item_type, attachment, transno }, onShare }: Props) {
  if (same(item_type, VIDEO)) return <SmallButton title="去看视频" onPress={onShare} />;
  if (same(item_type, BOOK)) {
    // An empty address, too: `Pdf` would else show what was read last.
    const read = () => openStored('file_address', textOf(attachment), () => push('Pdf'));
    // The address is stored first and `Pdf` opened through the callback, as that page is pushed
    // without parameters.
    return <SmallButton title="去学习" onPress={() => void read()} />;
  }
  // Goods without a number have not left yet, so there is nothing to copy.
  return same(item_type, GOODS) && transno ? <CopyNumber transno={transno} /> : null;
}

const styles = StyleSheet.create({
  record: { gap: scaleSize(12) },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: scaleSize(20) },
  foot: { alignItems: 'flex-end' },
  name: { flex: 1 },
  tag: {
    position: 'absolute',
    top: scaleSize(4),
    left: 0,
    width: scaleSize(82),
    height: scaleSize(34),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: scaleSize(8),
    backgroundColor: colors.cream,
  },
  amounts: { alignItems: 'flex-end' },
  points: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  state: { flex: 1, gap: scaleSize(4) },
});
