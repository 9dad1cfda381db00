import { wholeNumber } from '@/base/text';
import { circleApi } from '@/services/endpoints';
import { useRecord } from '@/services/useRecord';

import type { Id } from '@/services/routeTypes';
import type { LikeHead } from '@/shared/posts/post';
import type { HeaderFigure } from '../feed/useFeedActions';

type Topic = Partial<Record<HeaderFigure | 'total', Id>> & {
  /** Some of those who follow the teachers. */
  friend?: LikeHead[];
};

/** The teachers' circle, as it stands above its posts and above those with one label. */
export function useTeachersCircle() {
  const { record, change, view } = useRecord<{ banner?: string; topic?: Topic }>({
    url: circleApi.teacherCircleBackground,
  });
  const { banner, topic = {} } = record ?? {};
  return {
    banner,
    topic,
    /** Tells whether they are known. */
    view,
    /** One of its figures has changed. */
    count: (figure: HeaderFigure, by: number) =>
      change(now => ({ topic: { ...now.topic, [figure]: Math.max(wholeNumber(now.topic?.[figure]) + by, 0) } })),
  };
}

export type TeachersCircle = ReturnType<typeof useTeachersCircle>;
