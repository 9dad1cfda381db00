import { useState } from 'react';

import { dayText, monthOf, monthsLater } from '@/base/days';
import { textOf } from '@/base/text';
import { askApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';
import { SmallButton } from '@/ui/SmallButton';
import { Text } from '@/ui/Text';

import type { Id } from '@/services/routeTypes';

type QuotaDay = { date: string; num?: Id };

/**
 * How many questions a professor takes on each day, from today on: `view` goes to `MonthCalendar`, and
 * `load` reads the month on screen anew, `retry` one that did not come. Without a professor it waits, on the month
 * that it is at.
 */
export function useQuotas(askuserid: Id | undefined, months: number) {
  const [min] = useState(() => dayText());
  const [month, onMonth] = useState(monthOf(min));
  const { record, load, view } = useRecord({
    url: askApi.dailyNum,
    params: { askuserid, month },
    paused: askuserid === undefined,
    read: (data: { daily_limit?: QuotaDay[] }) => (Array.isArray(data.daily_limit) ? data.daily_limit : []),
  });
  return {
    load,
    retry: view.hasFailed ? view.onRetry : undefined,
    view: {
      month,
      onMonth,
      min,
      max: monthsLater(min, months),
      below: (day: string) =>
        record && (
          <Text look="tiny" color="red" lines={1}>
            {textOf(record.find(({ date }) => date === day)?.num) || 0}个
          </Text>
        ),
      end: view.hasFailed && <SmallButton title="点击重试" look="main" onPress={view.onRetry} />,
    },
  };
}
