import type { Voucher } from '#/api/records/voucher';

/** Redeeming it gives a code, for a web shop or a till. */
export const hasCode = ({ couponMethod }: Voucher) => couponMethod === 'url' || couponMethod === 'kupong';

/** In pairs, and a long one in threes, to be read out or typed in. */
export const groupCode = (code: string) => code.match(code.length > 10 ? /.{1,3}/g : /.{1,2}/g)?.join(' ') ?? '';
