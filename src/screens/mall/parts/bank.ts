import { pictureUrl } from '@/base/mediaUrl';
import { settings } from '@/base/settings';
import { textOf } from '@/base/text';
import { amountOf } from './prices';

import type { Id } from '@/services/routeTypes';

export type Bank = { bank_name?: string; logo?: string };

export type BankCard = Bank & { id?: Id; bank_num?: Id };

/** The end of a card's number, which tells it from the others. */
export const getBankTail = (bank_num?: Id): string => textOf(bank_num).slice(-4);

export const logoOf = (bank: Bank): string => pictureUrl(bank.logo || settings.defaultBankLogo);

/** Yuan as the academy writes them. */
export const moneyOf = (amount: unknown): string => (amountOf(amount) ? textOf(amount) : '0.00');
