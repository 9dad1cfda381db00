/*
 * A bottom sheet that lists banks or bank cards with a radio button each. It keeps no choice of
 * its own: a press goes out through `onMark`, and the mark moves only when the caller's `isMarked`
 * answers differently on the next render. The word in the bar takes the choice through `onAction`,
 * while closing the sheet and cancelling in the bar both end in `onCancel`.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Sheet } from '@/ui/Sheet';
import { SheetBar } from '@/ui/SheetBar';
import { Text } from '@/ui/Text';
import { logoOf, type Bank } from './bank';

type Props<Row> = {
  title: string;
  /** The word that takes what is marked. */
  action: string;
  isShow: boolean;
  rows: Row[];
  /**
   * `place` is the index in `rows`, which tells rows apart even where their banks are equal.
   */
  isMarked: (row: Row, place: number) => boolean;
  onMark: (row: Row, place: number) => void;
  /** Behind the bank's name. */
  tailOf?: (row: Row) => string;
  onCancel: () => void;
  onAction: () => void;
  /** Below the rows, another way. */
  children?: ReactNode;
};

/** One bank, or one bank card, out of a list. */
export const BankSheet = <Row extends Bank>({ isShow, rows, children, ...props }: Props<Row>) => (
  <Sheet isShow={isShow} name={props.title} onClose={props.onCancel} panelStyle={styles.panel}>
    <SheetBar title={props.title} action={props.action} onCancel={props.onCancel} onAction={props.onAction} />
    <ScrollView style={styles.rows}>
      {rows.map((row, place) => {
        // Asked once per row and render, so the icon, its colour and the state told to a screen
        // reader agree.
        const isMarked = props.isMarked(row, place);
        return (
          <Pressable
            key={place}
            style={({ pressed }) => [sheetRow, pressed && styles.pressed]}
            onPress={() => props.onMark(row, place)}
            accessibilityRole="radio"
            aria-checked={isMarked}
          >
            <Icon
              name={isMarked ? 'radio-button-on' : 'radio-button-off'}
              size={40}
              color={isMarked ? colors.amber : colors.faint}
            />
            <BankName bank={row} tail={props.tailOf?.(row)} />
          </Pressable>
        );
      })}
      {children}
    </ScrollView>
  </Sheet>
);

/** A bank by its picture and its name. What tells one card from another is never cut. */
export const BankName = ({ bank, tail }: { bank: Bank; tail?: string }) => (
  <View style={styles.bank}>
    <Image source={logoOf(bank)} style={styles.logo} contentFit="contain" />
    <Text lines={1} style={styles.name}>
      {bank.bank_name}
    </Text>
    {tail && <Text>{tail}</Text>}
  </View>
);

/**
 * `as const` keeps 'row' and 'center' as literal types; widened to string they would not fit a
 * view's style.
 */
export const sheetRow = {
  flexDirection: 'row',
  alignItems: 'center',
  gap: scaleSize(24),
  height: scaleSize(104),
  marginHorizontal: scaleSize(36),
  borderTopWidth: StyleSheet.hairlineWidth,
  borderTopColor: colors.edge,
} as const;

/**
 * `flexGrow: 0` lets a short list be only as high as its rows; a long one scrolls within 56% of
 * `CONST.height`.
 */
const styles = StyleSheet.create({
  panel: { maxHeight: '70%' },
  rows: { flexGrow: 0, maxHeight: CONST.height * 0.56 },
  pressed: { opacity: 0.6 },
  bank: { flexShrink: 1, flexDirection: 'row', alignItems: 'center' },
  logo: { width: scaleSize(42), height: scaleSize(42), marginRight: scaleSize(16) },
  name: { flexShrink: 1 },
});
