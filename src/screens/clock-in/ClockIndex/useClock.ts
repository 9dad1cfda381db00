import { useState } from 'react';

import { dayText, monthOf } from '@/base/days';
import { isOne, isRecord, rowsOf, same } from '@/base/text';
import { clockApi } from '@/services/endpoints';
import { emit, useAppEvent } from '@/services/events';
import { forgetUnanswered, getFetch, isOk, send } from '@/services/request';
import { useBusy } from '@/services/useBusy';
import { useOpenid } from '@/services/useOpenid';
import { useRecord } from '@/services/useRecord';
import { ChgTxt, codeOf, type Background, type LunarDate, type PosterInfo } from '../parts/poster';

import type { Id } from '@/services/routeTypes';
import type { PunchedDay } from './calendar';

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

export type PunchRule = { title?: string; start?: string; end?: string; is_punch?: Id };

type Calendar = { calendar?: PunchedDay[]; continue_num?: Id; rule?: PunchRule[]; manual?: string };

type Punched = PosterInfo & { punchShareMsg?: string; integral?: Id; lunar_date?: LunarDate };

const EVENING = 2;

const ruleOf = (calendar: Calendar | undefined, ...titles: string[]) =>
  rowsOf(calendar?.rule).find(({ title = '' }) => titles.includes(title));

export const morningRule = (calendar?: Calendar) => ruleOf(calendar, '早打卡', '早起打卡');
export const eveningRule = (calendar?: Calendar) => ruleOf(calendar, '晚打卡', '早睡打卡');

type OnPunched = (isRewarded: boolean) => void;

/** Today's punch, its poster and the days before. `onPunched` hears of a punch, and whether it has completed the day. */
export function useClock(onPunched: OnPunched) {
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
  const calendar = useRecord<Calendar>({ url: clockApi.calendar, params: { month: monthOf(dayText()) } });

  const changePunch = (fields: Partial<PunchInfo>, info?: PosterInfo) =>
    home.change(({ punchInfo }) => ({
      punchInfo: { ...punchInfo, ...fields, info: { ...punchInfo?.info, ...info } },
    }));

  const handleClockIn = () =>
    once(async () => {
      const { punchInfo, background, ...rest } = home.record!;
      const completesDay = same(punchInfo?.punch_rule_id, EVENING) && isOne(morningRule(calendar.record)?.is_punch);
      const reply = await send<Punched>(clockApi.punch, {
        punch_rule_id: punchInfo?.punch_rule_id,
        material_id: background?.material_id,
        background: background?.img_path,
      });
      emit('changeBalance', {});
      if (!reply) {
        // It may count all the same, or another rule may be open by now.
        await Promise.all([home.load(), calendar.load()]);
        return;
      }
      const { lunar_date, punchShareMsg, integral, ...info } = reply.data ?? {};
      setPicture(undefined);
      changePunch(
        { is_punched: 1, punchShareMsg, integral },
        posterOf({ ...info, content_color: '#fff' }, { ...rest, lunar_date }),
      );
      calendar.load();
      onPunched(completesDay);
    });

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
    const { daily_question_id } = info;
    const isAnother = daily_question_id && !same(daily_question_id, home.record?.punchInfo?.info?.daily_question_id);
    // Another text leads to a question of its own.
    const code = isAnother ? { qr_code_url: codeOf(openid, daily_question_id) } : {};
    changePunch({}, { ...info, ...code, hcon: ChgTxt(info.content) });
    setPicture(imgurl);
  });

  return { home, calendar, picture, isPunching, handleClockIn, handleHyp };
}

export type Clock = ReturnType<typeof useClock>;
