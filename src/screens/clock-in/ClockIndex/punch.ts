import { same } from '@/base/text';
import { clockApi } from '@/services/endpoints';
import { emit } from '@/services/events';
import { forgetWithPerson } from '@/services/person';
import { send, type RequestParams } from '@/services/request';

import type { Id } from '@/services/routeTypes';
import type { LunarDate, PosterInfo } from '../parts/poster';

type Punched = PosterInfo & { punchShareMsg?: string; integral?: Id; lunar_date?: LunarDate };

/** The punch that is on its way. Its screen may have been left, and opened anew. */
let underWay: { rule: unknown; answer: ReturnType<typeof send<Punched>> } | undefined;

forgetWithPerson(() => {
  underWay = undefined;
});

/** The evening's says nothing of the next morning's, which may be open by then. */
export const isPunchUnderWay = (rule?: Id): boolean => same(underWay?.rule, rule);

/** Punches; who does so again while the first is on its way gets the answer to that one. */
export function punch(fields: RequestParams & { punch_rule_id?: Id }) {
  const rule = fields.punch_rule_id;
  if (underWay && isPunchUnderWay(rule)) return underWay.answer;
  const answer = send<Punched>(clockApi.punch, fields).finally(() => {
    if (underWay?.answer === answer) underWay = undefined;
    // Without an answer it may count all the same.
    emit('changeBalance', {});
    emit('punched', undefined);
  });
  underWay = { rule, answer };
  return answer;
}
