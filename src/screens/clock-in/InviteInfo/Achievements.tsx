/*
 * Draws a card with two counters, the friends invited and the reward earned, above a row that
 * leads to the invitation records. It keeps no state and fetches nothing: both numbers come in
 * with the summary, and a press on the card's link or on the row is handed back to the parent.
 */
import { StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { scaleSize } from '@/base/scale';
import { textOf } from '@/base/text';
import { Card } from '@/ui/Card';
import { MenuRow } from '@/ui/MenuRow';
import { Span, Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';
import type { InviteSummary } from './InviteInfo';

type Props = { summary: InviteSummary; onReckoning: () => void; onRecords: () => void };

/** How many friends have come, and what that has brought. */
export const Achievements = ({ summary, onReckoning, onRecords }: Props) => (
  <Card title="我的成就" marked link="计算方法" onLink={onReckoning} style={styles.card}>
    <View style={styles.counts}>
      <Count number={summary.invite_num} unit="人" label="已邀请好友" />
      <Count number={summary.integral} unit="片青禾穗" label="已获得奖励" />
    </View>
    <View style={styles.line} />
    <MenuRow label="查看邀请记录" onPress={onRecords} />
  </Card>
);

/**
 * A missing number falls back to 0, so a learner without friends reads 0人 and not a bare unit.
 * Number and unit share one Text, with the number in a Span, so they run on as a single line such
 * as 150片青禾穗.
 */
const Count = ({ number, unit, label }: { number?: Id; unit: string; label: string }) => (
  <View style={styles.count}>
    <Text look="note" center>
      <Span style={styles.number}>{textOf(number) || 0}</Span>
      {unit}
    </Text>
    <Text center>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { paddingBottom: 0 },
  counts: { flexDirection: 'row', marginBottom: scaleSize(24) },
  count: { flex: 1, gap: scaleSize(4) },
  number: { fontSize: scaleSize(50), lineHeight: scaleSize(64), fontWeight: 'bold', color: colors.honey },
  line: { height: 1, backgroundColor: colors.line },
});
