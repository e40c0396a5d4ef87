import type { BrandPackageType } from '#/api/records/brand';
import { ExchangeCurrencyHelper, type Rate } from '#/core/money/ExchangeCurrencyHelper';
import messages, { type FormatText } from '#/i18n/messages';

const { price: texts } = messages.app.partners.partnerModal.lines;

type Reader = { text: FormatText; rate: Rate; currency?: string | null };

/** What a recycled package of the brand gives at best; nothing when it gives neither cash nor Coins. */
export function getPriceText(packageTypes: BrandPackageType[], { text, rate, currency }: Reader) {
  const most = (unit: 'price' | 'points') => Math.max(0, ...packageTypes.map((type) => type[unit] || 0));
  const [price, points] = [most('price'), most('points')];
  const cash = ExchangeCurrencyHelper.baseCurrencyConversionAndFormatting(price, rate, currency);
  const isUpTo = packageTypes.length > 1;

  if (price && points) return text(isUpTo ? texts.cashAndPointsUpTo : texts.cashAndPoints, { cash, points });
  if (price) return text(isUpTo ? texts.cashOnlyUpTo : texts.cashOnly, { cash, currency });
  if (points) return text(isUpTo ? texts.pointsOnlyUpTo : texts.pointsOnly, { points });
  return undefined;
}
