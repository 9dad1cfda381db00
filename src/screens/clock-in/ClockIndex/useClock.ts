import { useEffect, useEffectEvent, useState } from 'react';

import { monthOf } from '@/base/days';
import { isOne, isRecord, rowsOf, same } from '@/base/text';
import { clockApi } from '@/services/endpoints';
import { useAppEvent } from '@/services/events';
import { forgetUnanswered, getFetch, isOk } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useOpenid } from '@/services/useOpenid';
import { useRecord } from '@/services/useRecord';
import { ChgTxt, codeOf, type Background, type LunarDate, type PosterInfo } from '../parts/poster';
import { isPunchUnderWay, punch } from './punch';

import type { Id } from '@/services/routeTypes';
import type { PunchedDay, PunchRule } from './calendar';

/** The punch that is open now, or comes next. */
export type PunchInfo = {
  /** 1 in the morning, 2 in the evening. */
  punch_rule_id?: Id;
  name?: string;
  /** 1 within its hours. */
  punch_status?: Id;
  is_punched?: Id;
  integral?: Id;
  integral_rule?: Id;
  punchShareMsg?: string;
  info?: PosterInfo;
};

export type ClockHome = {
  punchInfo?: PunchInfo;
  lunar_date?: LunarDate;
  dailyQa?: { daliyquesid?: Id };
  recommendList?: Background[];
  punchTips?: string[];
  banner?: { img_path?: string; ad_target?: string };
  dailyVerse?: string;
  background?: Background;
};

type Calendar = { calendar?: PunchedDay[]; continue_num?: Id; rule?: PunchRule[]; manual?: string };

const EVENING = 2;

const ruleOf = (calendar: Calendar | undefined, ...titles: string[]) =>
  rowsOf(calendar?.rule).find(({ title = '' }) => titles.includes(title));

export const morningRule = (calendar?: Calendar) => ruleOf(calendar, '早打卡', '早起打卡');
export const eveningRule = (calendar?: Calendar) => ruleOf(calendar, '晚打卡', '早睡打卡');

type Options = {
  /** `2026-12-07` */
  today: string;
  /** Hears when the punches of a day are made. */
  onRules: (rules: PunchRule[]) => void;
  /** Hears of a punch, and whether it has completed the day. */
  onPunched: (isRewarded: boolean) => void;
};

/** Today's punch, its poster and the days before. */
export function useClock({ today, onRules, onPunched }: Options) {
  const openid = useOpenid();
  const [isPunching, setIsPunching] = useState(false);
  const once = useBusy(setIsPunching);
  const onceVerse = useBusy();
  // The picture that the editor has made of the poster.
  const [picture, setPicture] = useState<string>();

  const posterOf = (info: PosterInfo, { dailyQa, lunar_date }: ClockHome): PosterInfo => ({
    ...info,
    content_color: info.content_color || '#fff',
    d: lunar_date?.year,
    d1: lunar_date?.date,
    hcon: ChgTxt(info.content),
    qr_code_url: codeOf(openid, dailyQa?.daliyquesid),
  });

  const home = useRecord({
    url: clockApi.punchIndex,
    paused: openid === undefined,
    read: (data: ClockHome): ClockHome => {
      const { punchInfo } = data;
      const info = isRecord(punchInfo?.info) ? posterOf(punchInfo.info, data) : undefined;
      return { ...data, punchInfo: { ...punchInfo, info } };
    },
    // It tells whether the last punch counts: whoever punches now must not wait to hear of that one.
    onLoad: () => forgetUnanswered(clockApi.punch),
  });
  const calendar = useRecord<Calendar>({
    url: clockApi.calendar,
    params: { month: monthOf(today) },
    onLoad: ({ rule }) => onRules(rowsOf(rule)),
  });

  const changePunch = (fields: Partial<PunchInfo>, info?: PosterInfo) =>
    home.change(({ punchInfo }) => ({
      punchInfo: { ...punchInfo, ...fields, info: { ...punchInfo?.info, ...info } },
    }));

  const handleClockIn = () =>
    once(async () => {
      const { punchInfo, background, ...rest } = home.record!;
      const reply = await punch({
        punch_rule_id: punchInfo?.punch_rule_id,
        material_id: background?.material_id,
        background: background?.img_path,
      });
      setPicture(undefined);
      if (!reply) {
        // It may count all the same, or another rule may be open by now.
        await Promise.all([home.load(), calendar.load()]);
        return;
      }
      const { lunar_date, punchShareMsg, integral, ...info } = reply.data ?? {};
      changePunch(
        { is_punched: 1, punchShareMsg, integral },
        posterOf({ ...info, content_color: '#fff' }, { ...rest, lunar_date }),
      );
      const days = await calendar.load();
      onPunched(same(punchInfo?.punch_rule_id, EVENING) && isOne(morningRule(days)?.is_punch));
    });

  // Whoever has left meanwhile and come back goes on waiting for it.
  const goOnPunching = useEffectEvent(() => isPunchUnderWay(home.record?.punchInfo?.punch_rule_id) && handleClockIn());
  const isThere = home.record !== undefined;
  useEffect(() => {
    if (isThere) goOnPunching();
  }, [isThere]);

  const handleHyp = () =>
    onceVerse(() =>
      getFetch<{ dailyVerse?: string }>(
        clockApi.dailyVerses,
        { punch_rule_id: home.record?.punchInfo?.punch_rule_id },
        reply => {
          const { dailyVerse } = reply.data ?? {};
          if (isOk(reply) && dailyVerse !== undefined) home.change({ dailyVerse });
        },
      ),
    );

  useAppEvent('changeClockIn', ({ imgurl, imgwidth, imgheight, ...info }) => {
    const { punch_id, daily_question_id } = info;
    const shown = home.record?.punchInfo?.info;
    // The editor may still have been at work on the punch before.
    if (punch_id && !same(punch_id, shown?.punch_id)) return;
    const isAnother = daily_question_id && !same(daily_question_id, shown?.daily_question_id);
    // Another text leads to a question of its own.
    const code = isAnother ? { qr_code_url: codeOf(openid, daily_question_id) } : {};
    changePunch({}, { ...info, ...code, hcon: ChgTxt(info.content) });
    setPicture(imgurl);
  });

  return { home, calendar, picture, isPunching, handleClockIn, handleHyp };
}

export type Clock = ReturnType<typeof useClock>;
