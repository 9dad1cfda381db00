/*
 * Lets a number of questions be set for single days of a calendar. Pressing a day opens a sheet
 * for it; submitting checks the number, sends it, closes the sheet and loads the quotas anew.
 * `day` is at once the chosen date and the sign that the sheet is open. Saves are tracked by day,
 * so one that is still running marks only its own day as busy and leaves the sheet of another
 * usable.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { colors } from '@/base/colors';
import { CONST } from '@/base/CONST';
import { scaleSize } from '@/base/scale';
import { askApi } from '@/services/endpoints';
import { send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useQuotas } from './parts/useQuotas';
import { Card, cardPage } from '@/ui/Card';
import { PullTheBox } from '@/ui/InputSheets';
import { MonthCalendar } from '@/ui/MonthCalendar';
import { Screen } from '@/ui/Screen';
import { Text } from '@/ui/Text';
import { Steps } from './parts/Steps';

import type { ScreenProps } from '@/services/routeTypes';

const STEPS = ['点击日期', '输入回复问题\n数量', '点击确定'];
/**
 * Handed to `useQuotas` as its limit; the calendar gets its view from that hook.
 */
const MONTHS_AHEAD = 4;

/** What is wrong with a typed number of questions. */
const faultOf = (count: string): string | undefined => {
  // An empty or blank text becomes 0 and gets the first message, as does -1. "2.5" gets the
  // second, and so does "八": it becomes NaN, which is not `<= 0` but isn't an integer either. "8"
  // passes.
  const number = Number(count);
  if (number <= 0) return '请输入回复名额数';
  return Number.isInteger(number) ? undefined : '请正确输入回复名额数';
};

// How many questions a professor takes on each day
export default function CalendarSet({ route }: ScreenProps<'calendarset'>) {
  const quotas = useQuotas(route.params.askuserid, MONTHS_AHEAD);
  const [day, setDay] = useState<string>();
  const [count, setCount] = useState('');
  // The days that are being saved.
  const [underWay, setUnderWay] = useState<unknown[]>([]);
  // Only the second argument is used, the keys of all the work under way; the sheet looks its day
  // up among them.
  const once = useBusy((_, all) => setUnderWay(all));

  // Emptying the field keeps a number typed for one day from being submitted for the next.
  const open = (pressed: string) => {
    setDay(pressed);
    setCount('');
  };
  // `day` and `count` are those of the render in which the button was pressed, so what is opened
  // or typed later can't change the request.
  const save = () => {
    const fault = faultOf(count);
    if (fault) return CONST.WToast(fault);
    once(
      async () => {
        // A refused save stops at the next line, which leaves the sheet open with the number as
        // typed.
        const saved = await send(askApi.setDailyNum, { quiz_set: JSON.stringify([{ date: day, num: count }]) });
        if (!saved) return;
        CONST.WToast('设置成功！');
        // Another one may be open by now.
        setDay(now => (now === day ? undefined : now));
        // Not awaited, so the day stops being busy without waiting for the calendar to be read.
        void quotas.load();
      },
      { of: day },
    );
  };

  return (
    <Screen title="设置回复" cards>
      <ScrollView contentContainerStyle={cardPage}>
        <Steps title="设置方式" steps={STEPS}>
          <View style={styles.note}>
            <View style={styles.rule} />
            <Text look="note">当天不能修改当天的回复问题数</Text>
            <View style={styles.rule} />
          </View>
        </Steps>
        <Card style={styles.calendar}>
          <MonthCalendar {...quotas.view} onDay={open} />
        </Card>
      </ScrollView>
      <PullTheBox
        isShow={!!day}
        title="输入回复名额"
        placeholder="请输入回复名额数"
        keyboardType="number-pad"
        DataVal={count}
        onChange={setCount}
        busy={underWay.includes(day)}
        submit={save}
        hide={() => setDay(undefined)}
      />
    </Screen>
  );
}

const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: scaleSize(16),
    marginBottom: scaleSize(24),
  },
  rule: { width: scaleSize(48), height: 1, backgroundColor: colors.edge },
  calendar: { paddingTop: scaleSize(8), paddingHorizontal: scaleSize(12) },
});
