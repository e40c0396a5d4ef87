import type { Voucher } from '#/api/records/voucher';
import { webAddress } from '#/services/links/webAddress';

/** Redeeming it gives a code, for a web shop or a till. */
export const hasCode = ({ couponMethod }: Voucher) => couponMethod === 'url' || couponMethod === 'kupong';

/** In pairs, and a long one in threes, to be read out or typed in. */
export const groupCode = (code: string) => code.match(code.length > 10 ? /.{1,3}/g : /.{1,2}/g)?.join(' ') ?? '';

/** Where the partner's shop takes a code, or hands out what was shared. The shop's address is typed by people. */
export const offerLink = (shop = '', code: string) => `${webAddress(shop)}/${code}`;
