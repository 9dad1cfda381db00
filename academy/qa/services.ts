/*
 * Sells a learner the asking service and keeps the purchase in variables that all its calls share.
 * The order from buyEquity goes to getAskEquityOrderInfo, which puts its number into a payment
 * address naming notifyAskEquity. That call sets hadTrial or hasService, and the two equity calls
 * report these flags as 0 or 1, with 0 for everyone but the signed-in learner.
 */
import type { Area } from '../shared/academy';
import { Learner } from '../shared/learner';
import { payInfo } from '../shared/payInfo';
import { LEARNER } from '../shared/people';
import { askCourses } from './questions';

const PRICE = 365;
const TRIAL = 7;

/** Writing a question, and the service that lets learners ask for a year or, on trial, for a week. */
export const services: Area = academy => {
  const learner = academy.record(Learner);
  let hasService = false;
  let hadTrial = false;
  let lastOrder = 80_000;
  let lastTrial = 0;

  academy.get('api/Askbaike/courseList', () => ({ courses: askCourses }));

  academy.get('api/Askequity/askEquity', ({ isLearner }) => ({
    info: { name: '岚舟问答线上答疑服务', price: PRICE, is_renewal: Number(isLearner && hasService) },
  }));

  academy.get('api/Askbaike/equity', ({ isLearner }) => ({
    user: {
      wx_official_ewm: 'oss://Uploads/files/qr/official.png',
      subscribe: 1,
      service_ewm: 'oss://Uploads/files/qr/consultant.png',
      is_add_work: 0,
      is_complete: Number(isLearner && Boolean(learner.profile.name)),
      try_state: Number(isLearner && hadTrial),
      try_equity_id: TRIAL,
    },
  }));

  // The answer for the trial lies one level deeper.
  academy.only(LEARNER).post('api/Askequity/buyEquity', ({ number }) => {
    // The counter rises before it is read, so the first order is 80001. Trials and years share
    // this sequence, which lets notifyAskEquity tell them apart by number alone.
    const order = { oid: ++lastOrder };
    if (!number('ask_equity_id')) return order;
    lastTrial = order.oid;
    return { data: order };
  });

  academy.post('oss/Wxapppay/getAskEquityOrderInfo', ({ number }) => ({
    payInfo: payInfo(`web://oss/Wxapppay/notifyAskEquity?oid=${number('oid')}`),
  }));
  academy.get('oss/Wxapppay/notifyAskEquity', ({ number }) => {
    if (number('oid') === lastTrial) hadTrial = true;
    else hasService = true;
    return null;
  });
};
