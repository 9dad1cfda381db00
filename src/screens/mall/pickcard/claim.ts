import { isOne, same } from '@/base/text';

import type { Id } from '@/services/routeTypes';

export type ClaimCard = {
  img?: string;
  /** The QR code by which somebody claims it. */
  card_ewm?: string;
  is_receive?: Id;
  /** Who has claimed it. */
  receive_status?: Id;
};

/** `receive_status`: whether the buyer may still have a card for themselves. */
export type Claim = { receive_status?: Id; card_num_list?: ClaimCard[] };

const BANNERS: Record<string, string> = {
  2: '同类型卡你已领取过，快把下方2张卡送给好友吧',
  4: '你已购买过百症细说，快把下方2张卡送给好友吧',
};

export const bannerOf = ({ receive_status }: Claim): string | undefined => BANNERS[String(receive_status)];

const CLAIMED: Record<string, string> = { 1: '已领取', 3: '好友已领取' };

type Offer = { action: string } | { label: string } | undefined;

/** What stands under a card: what can be done with it, or who has it. */
export function offerOf(claim: Claim, card: ClaimCard, index: number): Offer {
  if (same(card.is_receive, 0)) {
    return { action: index === 0 && same(claim.receive_status, 0) ? '兑换课程自用' : '送给好友' };
  }
  return isOne(card.is_receive) ? { label: CLAIMED[String(card.receive_status)] ?? '' } : undefined;
}
