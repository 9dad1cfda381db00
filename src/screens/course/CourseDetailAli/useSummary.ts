import { useEffect, useEffectEvent } from 'react';

import { coreApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';

import type { CourseRecord } from './records';
import type { SummaryRecord } from './summary';

/** How far the learner is, asked for with each visit of its tab. The last answer stays until the next one. */
export function useSummary(course: CourseRecord | undefined, isShown: boolean, visit: number) {
  const { record, load } = useRecord<SummaryRecord>({
    url: coreApi.getCourseReprot,
    params: { course_id: course?.id, course_name: course?.name ?? '' },
    paused: true,
  });
  const ask = useEffectEvent(() => void load());
  const isWanted = isShown && !!course;
  useEffect(() => {
    if (isWanted) ask();
  }, [isWanted, visit]);
  return record;
}
