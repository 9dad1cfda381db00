/*
 * Lists the tasks that earn points and shows the rules in a sheet above them. `useRecord` loads
 * both in one request, its `read` brings them into shape, and `Loaded` hands them to the drawing
 * function. Each row passes its task down to a button, whose press ends in `open`. The label and
 * whether the button can be pressed come from the helpers in `tasks`.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { corner } from '@/base/lengths';
import { scaleSize } from '@/base/scale';
import { rowsOf, same, textOf } from '@/base/text';
import { getItem } from '@/platform/storage';
import { mallApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { navigate, openRoute } from '@/services/navigation';
import { useRecord } from '@/services/useRecord';
import { Card, cardPage } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Loaded } from '@/ui/Loaded';
import { RulesSheet } from '@/ui/RulesSheet';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { isOpen, isOver, labelOf, type RewardTask } from './tasks';

type Rewards = { taskList?: RewardTask[]; rule?: { content?: string } };

/**
 * Type 2 goes straight to the task's own screen, without a look at the identity. For any other
 * type the stored `userOpenid` is read first, and if there is none the press leads nowhere.
 */
async function open({ type, url }: RewardTask) {
  if (same(type, 2)) openRoute(textOf(url));
  // Punches belong to a WeChat identity.
  else if (await getItem('userOpenid')) navigate('Clock');
}

// How points are earned
export default function Morelist() {
  // Whether the rules sheet is open: the link on the card sets it, the sheet's `onClose` clears
  // it.
  const [answerShow, setAnswerShow] = useState(false);
  const rewards = useRecord({
    url: mallApi.integralMall,
    // `rule` decides whether there is a record at all: without it the result is undefined, even if
    // tasks came along. A rule with empty content still counts, and so does an answer without
    // `taskList`.
    read: ({ taskList, rule }: Rewards) => rule && { tasks: rowsOf(taskList), content: textOf(rule.content) },
  });
  // Loads again when the balance changes, since a task may have been completed with it and its
  // button would otherwise show the old state.
  useAppEvent('changeBalance', () => void rewards.load());
  return (
    <Screen title="获取更多" cards>
      <Loaded {...rewards.view}>
        {({ tasks, content }) => (
          <>
            <ScrollView contentContainerStyle={cardPage}>
              <Card title="获得更多小禾穗" marked link="规则说明" onLink={() => setAnswerShow(true)}>
                {tasks.map((task, place) => (
                  <TaskRow key={place} task={task} isFirst={place === 0} />
                ))}
              </Card>
            </ScrollView>
            <RulesSheet
              title="规则说明"
              content={content}
              isShow={answerShow}
              onClose={() => setAnswerShow(false)}
              panelStyle={styles.rules}
            />
          </>
        )}
      </Loaded>
    </Screen>
  );
}

/**
 * The line is drawn above each row but the first, so it stands between rows and not at the edge of
 * the card.
 */
const TaskRow = ({ task, isFirst }: { task: RewardTask; isFirst: boolean }) => (
  <View style={[styles.task, !isFirst && styles.next]}>
    <View style={styles.words}>
      <Text bold>{task.name}</Text>
      <View style={styles.reward}>
        <Text look="note">{`奖励 +${textOf(task.integral)}`}</Text>
        <Icon name="leaf" size={24} color={colors.amber} />
      </View>
    </View>
    <TaskButton task={task} />
  </View>
);

/**
 * Pressing and colour are decided apart. 早晚打卡 in state 2 reads 未到时间, muted and disabled; 岚舟问答打赏 in
 * state 1 keeps the colour of 立即打赏 but is disabled too, because only state 0 is open.
 */
function TaskButton({ task }: { task: RewardTask }) {
  // Empty for a name without labels; the task's name then serves as the accessibility label, so
  // the button can still be found.
  const label = labelOf(task);
  const canBeDone = isOpen(task);
  return (
    <Pressable
      style={({ pressed }) => [styles.button, canBeDone && styles.open, pressed && styles.pressed]}
      onPress={() => void open(task)}
      disabled={!canBeDone}
      hitSlop={8}
      accessibilityRole="button"
      accessibilityLabel={label || task.name}
    >
      <Text look="small" color={isOver(label) ? 'muted' : 'ink'} lines={1}>
        {label}
      </Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  rules: { height: '78%' },
  task: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(20), paddingVertical: scaleSize(28) },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  words: { flex: 1, gap: scaleSize(6) },
  reward: { flexDirection: 'row', alignItems: 'center', gap: scaleSize(6) },
  button: {
    width: scaleSize(170),
    height: scaleSize(64),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: corner.round,
    backgroundColor: colors.sand,
  },
  open: { backgroundColor: colors.brand },
  pressed: { opacity: 0.7 },
});
