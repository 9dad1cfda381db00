import { day } from './dates';

/** What the app hands to WeChat to have an order paid. WeChat's stand-in asks for the address `notice` once it is. */
export const payInfo = (notice: string) => ({
  partnerid: '1900000109',
  prepayid: notice,
  noncestr: day(),
  timestamp: Date.now(),
  package: 'Sign=WXPay',
  sign: 'sample',
});
