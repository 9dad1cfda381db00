/*
 * Offers a free week of the question service: two QR codes to scan, a button to the profile sheet
 * and a bar to take the trial or leave. `useRecord` loads the trial, whose flags mark the steps as
 * done and whose `try_state` enables the button. `handleReceive` places the order through
 * `useEquityOrder`, which gets a way to read the record anew, and then opens the question screen
 * after a short delay.
 */
import { useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { corner } from '@/base/lengths';
import { pictureUrl } from '@/base/mediaUrl';
import { scaleSize } from '@/base/scale';
import { isOne, same } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { goBack, navigate } from '@/services/navigation';
import { useBusy } from '@/services/useBusy';
import { useRecord } from '@/services/useRecord';
import { ActionBar } from '@/ui/ActionBar';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/Icon';
import { Image } from '@/ui/Image';
import { Loaded } from '@/ui/Loaded';
import { MainButton } from '@/ui/MainButton';
import { Text } from '@/ui/Text';
import { ServiceTop } from '../parts/ServiceTop';
import { useEquityOrder } from '../parts/useEquityOrder';
import { ProfileSheet } from './ProfileSheet';

import type { Id } from '@/services/routeTypes';

/** The trial of the question service, and what the learner has done for it. */
type Trial = {
  /**
   * Both QR addresses may be missing; `Code` then draws an empty square.
   */
  wx_official_ewm?: string;
  /**
   * This flag, `is_add_work` and `is_complete` only change the mark at the foot of their step.
   * They have no part in enabling the button.
   */
  subscribe?: Id;
  service_ewm?: string;
  is_add_work?: Id;
  is_complete?: Id;
  /**
   * 0 means that the trial can still be taken. For other values the button is disabled and its
   * title says that the right of use has expired.
   */
  try_state?: Id;
  /**
   * Goes to the order as `ask_equity_id`.
   */
  try_equity_id?: Id;
};

/**
 * Without a trial the result is undefined, which is falsy like "not taken"; a state of 0 gives
 * false and a state of 1 gives true.
 */
const isTaken = (trial: Trial | undefined) => trial && !same(trial.try_state, 0);

/** Milliseconds in which the toast of the payment can be read before the next screen opens. */
const BEFORE_QUESTIONS = 1000;

// A week of the question service on trial
export default function Wikipediawelfare() {
  // Handed to `useEquityOrder`, so the order runs under the busy guard of this screen.
  const once = useBusy();
  const [show, setShow] = useState(false);
  const { record, load, view } = useRecord({
    url: askApi.equity,
    // An empty object counts as no record: `{ user: {} }` gives undefined, just like a reply
    // without `user`. Otherwise the steps would be drawn from a trial without any fields.
    read: ({ user }: { user?: Trial }) => (user && Object.keys(user).length > 0 ? user : undefined),
  });
  // `isShown` tells what the screen knows now, `readAnew` what a new load says. The equity id is
  // undefined until the record has arrived.
  const order = useEquityOrder({
    once,
    buys: 'question trial',
    isShown: isTaken(record),
    // Judges the value that `load` returns, because `record` in this closure is still the one from
    // the render.
    readAnew: async () => isTaken(await load()),
    trial: { ask_equity_id: record?.try_equity_id },
  });
  const handleReceive = async () => {
    // An order that doesn't succeed ends here, and the learner stays on this screen.
    if (!(await order())) return;
    // Also from wherever the learner has gone meanwhile.
    setTimeout(() => navigate('Queans'), BEFORE_QUESTIONS);
  };
  // `ProfileSheet` stands outside `Loaded` and is rendered even while hidden, so what was typed
  // there survives closing it and loading the trial again. The button to take the trial is inside,
  // so it can't be pressed before there is a record.
  return (
    <View style={styles.screen}>
      <Loaded {...view}>
        {trial => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <ServiceTop>
                <Text look="title">岚舟问答</Text>
                <Text color="brown">7天问答权益，免费体验</Text>
              </ServiceTop>
              <Step name="步骤一" text="识别二维码关注下方公众号" isDone={isOne(trial.subscribe)}>
                <Code address={trial.wx_official_ewm} label="公众号二维码" />
              </Step>
              <Step name="步骤二" text="添加专属学习顾问为您提供服务" isDone={isOne(trial.is_add_work)}>
                <Code address={trial.service_ewm} label="学习顾问二维码" />
              </Step>
              <Step name="步骤三" text="完善个人信息" isDone={isOne(trial.is_complete)}>
                <MainButton title="立即前往" onPress={() => setShow(true)} style={styles.go} />
              </Step>
            </ScrollView>
            <ActionBar>
              <MainButton title="放弃领取" look="plain" onPress={goBack} />
              <MainButton
                title={same(trial.try_state, 0) ? '领取7天问答权益' : '使用权已到期'}
                disabled={!same(trial.try_state, 0)}
                onPress={handleReceive}
                style={styles.grow}
              />
            </ActionBar>
          </>
        )}
      </Loaded>
      <ProfileSheet isShow={show} onClose={() => setShow(false)} />
    </View>
  );
}

type StepProps = { name: string; text: string; isDone: boolean; children: ReactNode };

/**
 * Only the icon, colour and words at the foot depend on `isDone`. The children stay visible and
 * usable after the step is done, so a code can be scanned again.
 */
const Step = ({ name, text, isDone, children }: StepProps) => (
  <Card>
    <Text look="note" color="ink" bold style={styles.tag}>
      {name}
    </Text>
    <View style={styles.content}>
      <Text center>{text}</Text>
      {children}
    </View>
    <View style={styles.state}>
      <Icon
        name={isDone ? 'checkmark-circle' : 'time-outline'}
        size={32}
        color={isDone ? colors.green : colors.muted}
      />
      <Text look="note" color={isDone ? 'green' : 'muted'}>
        {isDone ? '您已完成' : '等待完成'}
      </Text>
    </View>
  </Card>
);

/**
 * The style fixes the size and gives a background, so a missing address leaves a plain square and
 * the layout doesn't move.
 */
const Code = ({ address, label }: { address?: string; label: string }) => (
  <Image
    source={address ? pictureUrl(address) : undefined}
    style={styles.code}
    contentFit="contain"
    transition={150}
    accessibilityLabel={label}
  />
);

const styles = StyleSheet.create({
  screen: { flex: 1, paddingTop: CONST.statusheight, backgroundColor: colors.ground },
  grow: { flex: 1 },
  page: { gap: scaleSize(24), paddingBottom: scaleSize(40) },
  tag: {
    alignSelf: 'flex-start',
    paddingVertical: scaleSize(4),
    paddingHorizontal: scaleSize(20),
    borderRadius: corner.round,
    overflow: 'hidden',
    backgroundColor: colors.brand,
  },
  content: { alignItems: 'center', gap: scaleSize(24), paddingVertical: scaleSize(24) },
  code: { width: scaleSize(288), height: scaleSize(288), backgroundColor: colors.sand },
  go: { minWidth: scaleSize(320) },
  state: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(8),
    paddingTop: scaleSize(24),
    borderTopWidth: 1,
    borderTopColor: colors.line,
  },
});
