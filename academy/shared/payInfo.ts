import { day } from './dates';

/**
 * What the app hands to WeChat to have an order paid. The stand-in for WeChat asks for the address `notice` once that
 * is done; who names none takes every order for paid whose payment has begun.
 */
export const payInfo = (oid: unknown, notice = `wx${oid}`) => ({
  partnerid: '1900000109',
  prepayid: notice,
  noncestr: day(),
  timestamp: Date.now(),
  package: 'Sign=WXPay',
  sign: 'sample',
});
