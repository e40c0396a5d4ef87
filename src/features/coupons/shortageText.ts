import { singleOrPlural } from '#/core/locale/getSinglePluralLocale';
import messages from '#/i18n/messages';

const { lowBalance, lowBalanceSingle } = messages.app.voucher.error;

/** Says how many Coins are missing for a coupon. */
export const shortageText = (missing: number) => singleOrPlural(missing, lowBalanceSingle, lowBalance);
