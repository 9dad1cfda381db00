/*
 * Draws the list of assistants with the chosen one marked, and keeps no state of its own. A press
 * on a row reports the assistant through `onSelect`, the new `currentid` comes back as a prop, and
 * 确定 runs `handleT`. Closing the sheet and 取消 both go to `hide`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner, margin } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { same } from '@/base/text';
import { CampNoData } from '@/ui/CampNoData';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { Sheet } from '@/ui/Sheet';
import { Text } from '@/ui/Text';

import type { AssistantQuota, useQuestionAudit } from './useQuestionAudit';

/**
 * Taken from what the hook returns, so its `sheet` fits these props as it is, and a field renamed
 * there shows up here as a type error.
 */
type Props = ReturnType<typeof useQuestionAudit>['sheet'];

/** Chooses the assistant who gets a question. */
export const AssistantTransferSheet = ({ xshow, xactions, currentid, onSelect, handleT, busy, hide }: Props) => (
  <Sheet isShow={xshow} onClose={hide} closesOutside title="装给助教">
    <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
      {xactions.map(assistant => (
        <Assistant
          key={assistant.id}
          assistant={assistant}
          isChosen={same(assistant.id, currentid)}
          onPress={() => onSelect(assistant)}
        />
      ))}
      {xactions.length === 0 && <CampNoData />}
    </ScrollView>
    <View style={styles.buttons}>
      <MainButton title="取消" look="plain" onPress={hide} style={styles.button} />
      <MainButton title="确定" busy={busy} onPress={handleT} style={styles.button} />
    </View>
  </Sheet>
);

type AssistantProps = { assistant: AssistantQuota; isChosen: boolean; onPress: () => void };

/**
 * A missing `num` reads as 0, as in 剩余0个提问名额. The number is just shown: a row at 0 can still be
 * pressed.
 */
const Assistant = ({ assistant: { name, num }, isChosen, onPress }: AssistantProps) => (
  <Pressable
    style={({ pressed }) => [styles.row, isChosen && styles.chosen, pressed && styles.pressed]}
    onPress={onPress}
    accessibilityRole="radio"
    aria-checked={isChosen}
  >
    <Text bold={isChosen} color={isChosen ? 'brown' : 'ink'} style={styles.name}>
      {name}（剩余{num ?? 0}个提问名额）
    </Text>
    {isChosen && <Icon name="checkmark" size={36} color={colors.amber} />}
  </Pressable>
);

/**
 * The list is as high as its rows and gives way when they don't fit, so it scrolls while the
 * buttons below keep their place.
 */
const styles = StyleSheet.create({
  list: { flexGrow: 0, flexShrink: 1 },
  rows: { gap: scaleSize(12), paddingHorizontal: margin },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: scaleSize(88),
    paddingVertical: scaleSize(16),
    paddingHorizontal: scaleSize(28),
    borderRadius: corner.small,
    backgroundColor: colors.ground,
  },
  chosen: { backgroundColor: colors.cream },
  pressed: { opacity: 0.7 },
  name: { flex: 1 },
  buttons: { flexDirection: 'row', gap: scaleSize(24), paddingVertical: scaleSize(28), paddingHorizontal: margin },
  button: { flex: 1 },
});
