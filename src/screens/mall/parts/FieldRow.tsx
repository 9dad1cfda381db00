import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { Text } from '@/ui/Text';

type Props = { label: string; isLast?: boolean; children: ReactNode };

/** What is to be filled in, and the field for it, which may have several lines. The card has no room of its own above and below. */
export const FieldRow = ({ label, isLast = false, children }: Props) => (
  <View style={[styles.row, !isLast && styles.line]}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', paddingVertical: scaleSize(30) },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.edge },
  label: { width: scaleSize(160) },
});
