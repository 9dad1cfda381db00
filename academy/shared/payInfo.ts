import { day } from './dates';

/** What the app hands to WeChat to have an order paid. */
export const payInfo = (oid: unknown) => ({
  partnerid: '1900000109',
  prepayid: `wx${oid}`,
  noncestr: day(),
  timestamp: Date.now(),
  package: 'Sign=WXPay',
  sign: 'sample',
});
