/*
 * The buy sheet: the chosen kind with its price, the groups of kinds, the quantity and the buttons
 * to pay. It keeps no order itself. Everything shown comes from `info`, a new quantity goes up
 * through `handleVal` and returns in `info.itemnum`, and a press on a button passes the way to pay
 * to `onConfirmClicked`. `hasJustOpened` guards both the area outside and the pay buttons for the
 * first moment.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf, same, wholeNumber } from '@/base/text';
import { CloseButton } from '@/ui/CloseButton';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Input } from '@/ui/Input';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';
import { useRest } from '@/ui/useRest';
import { amountOf, BOTH, BY_BOTH, BY_MONEY, BY_POINTS, EITHER, MONEY, POINTS, sheetPrice } from '../parts/prices';

import type { Goods, SpecGroup } from './product';

type Props = {
  isShow: boolean;
  hide: () => void;
  info: Goods;
  /**
   * Matched with `info.specs` by place: the first group belongs to `specs[0]`, so both must keep
   * the same order.
   */
  normlist?: SpecGroup[];
  /** The academy is being asked whether this can be ordered. */
  busy?: boolean;
  /** Called with the way to pay. */
  onConfirmClicked: (paytype: number) => void;
  /**
   * Gets the quantity as text. The caller has to hand it back in `info`, or the field goes on
   * showing the old one.
   */
  handleVal: (quantity: string) => void;
};

/** What is to be bought, how many of it, and the ways to pay. */
export function OrderPay({ isShow, hide, info, normlist, busy = false, onConfirmClicked, handleVal }: Props) {
  // It slides in below the finger that opened it: a second tap shall neither pay nor close it again.
  const hasJustOpened = useRest(isShow);
  return (
    <Sheet isShow={isShow} onClose={hide} closesOutside={!hasJustOpened} name={info.title}>
      <Chosen info={info} />
      <CloseButton onPress={hide} />
      <ScrollView style={styles.middle} contentContainerStyle={styles.groups} keyboardShouldPersistTaps="handled">
        {rowsOf(normlist).map((group, place) => (
          <Kinds key={place} group={group} chosen={info.specs[place]} />
        ))}
      </ScrollView>
      <Quantity info={info} onChange={handleVal} />
      <PayButtons info={info} busy={busy} resting={hasJustOpened} onPay={onConfirmClicked} />
    </Sheet>
  );
}

/**
 * The price of the chosen kind, `skuprice`, takes the place of `price` for `sheetPrice`. An empty
 * `skuname` turns the note into a request to choose.
 */
const Chosen = ({ info }: { info: Goods }) => (
  <View style={styles.chosen}>
    {info.picture ? <Image source={info.picture} style={styles.picture} contentFit="cover" /> : null}
    <View style={styles.words}>
      <Text look="heading" lines={2}>
        {info.title}
      </Text>
      <Text look="note">{info.skuname ? `已选 ${info.skuname}` : '请选择商品规格'}</Text>
      <Text look="title" color="honey">
        {sheetPrice({ ...info, price: info.skuprice })}
      </Text>
    </View>
  </View>
);

/** One group of kinds. Which one it is stands already, so nothing here can be pressed. */
const Kinds = ({ group, chosen }: { group: SpecGroup; chosen?: string }) => (
  <View style={styles.group}>
    <Text bold>{group.spec_classify_name}</Text>
    <View style={styles.kinds}>
      {rowsOf(group.speclist).map(({ spec_id, spec_name }) => {
        const isChosen = same(spec_id, chosen);
        return (
          <View key={spec_id} style={[styles.kind, isChosen && styles.isChosen]}>
            <Text look="small" color={isChosen ? 'honey' : 'muted'}>
              {spec_name}
            </Text>
          </View>
        );
      })}
    </View>
  </View>
);

/** The number with which the text begins, held to no limit: whether so many can be had, the academy says. */
export function typedQuantity(text: string): string {
  // `3件` gives 3 and `007` gives 7, while an empty text or one that starts with a letter gives 1.
  // A typed 0 stays 0.
  const number = parseFloat(text);
  return Number.isNaN(number) ? '1' : String(number);
}

/**
 * A `quota` of 0 or none at all means no limit. With a quota of 3 the plus works at 2 and is off
 * at 3; the minus is off at 1 and below. Typed numbers pass by both bounds.
 */
function Quantity({ info: { itemnum, quota = 0 }, onChange }: { info: Goods; onChange: (quantity: string) => void }) {
  // Serves the comparisons only. A missing `itemnum` counts as 0, which turns the minus off.
  const quantity = Number(itemnum ?? 0);
  // The text has to become a number before the step is added, as '2' + 1 would be '21'. The sum
  // goes up as text again.
  const stepBy = (step: number) => onChange(String(wholeNumber(itemnum) + step));
  return (
    <View style={styles.quantity}>
      <Text bold>购买数量</Text>
      {quota > 0 && (
        <Text look="note" color="red" style={styles.limit}>
          {`(每次限购${quota}件)`}
        </Text>
      )}
      <View style={styles.stepper}>
        <Step label="减少" onPress={quantity > 1 && (() => stepBy(-1))}>
          <Icon name="remove" size={36} color={quantity > 1 ? colors.ink : colors.faint} />
        </Step>
        <PiecesField value={itemnum ?? ''} onChange={onChange} />
        <Step label="增加" onPress={(quota <= 0 || quantity < quota) && (() => stepBy(1))}>
          <Icon name="add" size={36} color={quota <= 0 || quantity < quota ? colors.ink : colors.faint} />
        </Step>
      </View>
    </View>
  );
}

/** What stands there is selected for whoever comes to type, and so is the 1 that takes the place of an emptied number. */
function PiecesField({ value, onChange }: { value: string; onChange: (quantity: string) => void }) {
  // A count and not a flag: whoever empties the field twice gets a 1 both times, and only a
  // changed count lets the effect run again. Leaving the field sets it back, so a 1 reached later
  // with the stepper is not selected.
  const [timesEmptied, setTimesEmptied] = useState(0);
  // Undefined leaves the selection to the field itself; a value is set just long enough to mark
  // the 1.
  const [selection, setSelection] = useState<{ start: number; end: number }>();
  // The 1 arrives after the press.
  useEffect(() => {
    // Needs both, as the new `value` comes from the parent and may follow the count. A 1 typed by
    // hand has set the count to 0 and is left alone.
    if (timesEmptied > 0 && value === '1') setSelection({ start: 0, end: 1 });
  }, [timesEmptied, value]);
  const type = (text: string) => {
    // Let go before the text changes, or the old range would be forced on the new text and hold
    // the cursor there.
    setSelection(undefined);
    // An empty text takes the count from 0 to 1, another one to 2; any character brings it back to
    // 0.
    setTimesEmptied(text ? 0 : timesEmptied + 1);
    onChange(typedQuantity(text));
  };
  return (
    <Input
      style={styles.number}
      value={value}
      onChangeText={type}
      onBlur={() => setTimesEmptied(0)}
      selection={selection}
      // From here on it is moved by hand.
      onSelectionChange={() => setSelection(undefined)}
      selectTextOnFocus
      keyboardType="numeric"
      accessibilityLabel="购买数量"
    />
  );
}

/**
 * `false` stands for a step that cannot be taken; the conditions in `Quantity` yield it by
 * themselves.
 */
type StepProps = { label: string; onPress: false | (() => void); children: ReactNode };

/**
 * One value settles both questions: `false` disables the button and, as `Pressable` expects a
 * function or nothing, becomes undefined.
 */
const Step = ({ label, onPress, children }: StepProps) => (
  <Pressable
    style={styles.step}
    onPress={onPress || undefined}
    disabled={!onPress}
    hitSlop={10}
    accessibilityRole="button"
    accessibilityLabel={label}
  >
    {children}
  </Pressable>
);

/** The ways to pay, and what each of them says. */
function waysToPay({ paymethod, skuprice = 0, integral }: Goods): [title: string, paytype: number][] {
  if (same(paymethod, MONEY)) return [['立即购买', BY_MONEY]];
  if (same(paymethod, POINTS)) return [['立即兑换', BY_POINTS]];
  if (same(paymethod, BOTH)) return [['立即购买', BY_BOTH]];
  // An unknown `paymethod` gives no button at all, so nothing can be ordered with it.
  if (!same(paymethod, EITHER)) return [];
  // With two buttons side by side each has to name its price: 39.9 and 800 give ￥39.9购买 and
  // 800片小禾穗兑换.
  return [
    [`￥${skuprice}购买`, BY_MONEY],
    [`${amountOf(integral)}片小禾穗兑换`, BY_POINTS],
  ];
}

type PayProps = { info: Goods; busy: boolean; resting: boolean; onPay: (paytype: number) => void };

/**
 * `busy` and `resting` both hold back the press, but only `busy` dims the buttons here, so the
 * short rest after opening does not make them flicker. The paytype is the key and must not occur
 * twice in one list.
 */
const PayButtons = ({ info, busy, resting, onPay }: PayProps) => (
  <View style={styles.buttons}>
    {waysToPay(info).map(([title, paytype]) => (
      <MainButton
        key={paytype}
        title={title}
        resting={busy || resting}
        onPress={() => onPay(paytype)}
        style={[styles.button, busy && styles.busy]}
      />
    ))}
  </View>
);

/**
 * `middle` may shrink but not grow: when room is short the groups scroll, while quantity and
 * buttons stay in view.
 */
const styles = StyleSheet.create({
  chosen: { flexDirection: 'row', gap: scaleSize(24), padding: margin, paddingRight: scaleSize(100) },
  picture: {
    width: scaleSize(210),
    height: scaleSize(210),
    borderRadius: corner.small,
    backgroundColor: colors.sand,
  },
  words: { flex: 1, gap: scaleSize(8) },
  middle: { flexGrow: 0, flexShrink: 1 },
  groups: { minHeight: scaleSize(600), paddingHorizontal: margin, gap: scaleSize(32) },
  group: { gap: scaleSize(20) },
  kinds: { flexDirection: 'row', flexWrap: 'wrap', gap: scaleSize(20) },
  kind: {
    maxWidth: '100%',
    paddingVertical: scaleSize(10),
    paddingHorizontal: scaleSize(28),
    borderWidth: 1,
    borderColor: colors.sand,
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  isChosen: { borderColor: colors.orange, backgroundColor: colors.white },
  quantity: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: margin, paddingVertical: scaleSize(20) },
  limit: { flexShrink: 1, marginLeft: 'auto', marginRight: scaleSize(16) },
  stepper: { flexDirection: 'row', alignItems: 'center', marginLeft: 'auto' },
  step: { width: scaleSize(60), height: scaleSize(60), alignItems: 'center', justifyContent: 'center' },
  number: {
    width: scaleSize(100),
    height: scaleSize(60),
    borderRadius: scaleSize(12),
    backgroundColor: colors.sand,
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: scaleSize(20), paddingHorizontal: margin, paddingBottom: scaleSize(24) },
  button: { flex: 1, paddingHorizontal: scaleSize(16) },
  busy: { opacity: 0.6 },
});
