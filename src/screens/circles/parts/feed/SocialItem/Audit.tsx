/*
 * Adds to a post what its audit calls for, each piece behind its own flag in `shown`. `waits` and
 * `whyRefused` are set in the author's own list and the other flags in the auditors' tab, so the
 * two groups never meet in one row. Within the auditors' tab a refused entry can show both its
 * verdict and an answer. Presses pass through `gate` before a handler of `on` runs.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { gate } from '@/services/request';
import { BusyGroup } from '@/ui/BusyPressable';
import { Icon } from '@/ui/Icon';
import { SmallButton } from '@/ui/SmallButton';
import { Span, Text } from '@/ui/Text';

import type { PartProps } from './actions';

/** What the auditors said of a post, to its author and to themselves; and the way to say it. */
export const Audit = ({ post, shown, on }: PartProps) => (
  <>
    {shown.waits && (
      <Text look="note" color="brown" style={styles.waits}>
        审核中
      </Text>
    )}
    {shown.whyRefused && (
      <View style={[styles.box, styles.line]}>
        <Icon name="alert-circle" size={32} color={colors.red} />
        <Text look="note" color="soft" style={styles.grow}>
          {post.reason}
        </Text>
      </View>
    )}
    {shown.verdict && (
      <Box>
        当前状态：<Span color="red">审核不通过</Span>
        {`\n审核时间：${post.audit_time ?? ''}\n原因：${post.reason ?? ''}`}
      </Box>
    )}
    {shown.answer && <Box>{`回复：${post.reason}`}</Box>}
    {shown.audit && <Verdict onVerdict={verdict => on.handleAudit(post, verdict)} />}
    {shown.wholePost && (
      <Pressable
        style={styles.line}
        onPress={() => void gate(() => on.handleShowDetail(post))}
        hitSlop={12}
        accessibilityRole="button"
      >
        <Text look="small" color="name">
          查看话题详情
        </Text>
        <Icon name="chevron-forward" size={28} color={colors.name} />
      </Pressable>
    )}
    {shown.auditComment && <Verdict onVerdict={verdict => on.handleAuditComment(post, verdict)} />}
  </>
);

/**
 * The children land inside one `Text`, so a coloured `Span` flows on with the words around it and
 * a `\n` in a string starts a new line.
 */
const Box = ({ children }: { children: ReactNode }) => (
  <View style={styles.box}>
    <Text look="note" color="soft">
      {children}
    </Text>
  </View>
);

/**
 * Hands 2 on for a refusal and 1 for a pass; the caller decides whether that concerns a post or a
 * comment. Both buttons stand in one `BusyGroup` and return what `gate` gives them, so keep the
 * arrows without braces.
 */
const Verdict = ({ onVerdict }: { onVerdict: (verdict: 1 | 2) => void }) => (
  <View style={styles.verdict}>
    <BusyGroup>
      <SmallButton title="审核不通过" onPress={() => gate(() => onVerdict(2))} />
      <SmallButton title="审核通过" look="main" onPress={() => gate(() => onVerdict(1))} />
    </BusyGroup>
  </View>
);

/**
 * A refusal's reason combines `box` with `line`: `grow` gives the text the width left beside the
 * icon, so that a long reason wraps there.
 */
const styles = StyleSheet.create({
  waits: {
    alignSelf: 'flex-start',
    paddingHorizontal: scaleSize(16),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.cream,
  },
  box: { padding: scaleSize(20), borderRadius: corner.small, backgroundColor: colors.ground },
  line: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(8) },
  grow: { flex: 1 },
  verdict: { flexDirection: 'row', justifyContent: 'flex-end', gap: scaleSize(16) },
});
