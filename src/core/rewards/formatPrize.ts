import messages from '#/i18n/messages';
import { getSinglePluralLocale } from '../locale/getSinglePluralLocale';
import { ExchangeCurrencyHelper, type Rate } from '../money/ExchangeCurrencyHelper';

export type Prize = { text?: string; points?: number; cash?: number };

const { single, multiple: plural } = messages.app.commons.values.points;

/** The label of a lottery prize: its own text, else its points, else its cash in the user's money. */
export function formatPrize({ text, points = 0, cash = 0 }: Prize, rate: Rate, currency: string): string {
  if (text?.trim()) return text;
  if (points > 0) return `${points} ${getSinglePluralLocale({ value: points, single, plural })}`;
  return cash > 0 ? ExchangeCurrencyHelper.baseCurrencyConversionAndFormatting(cash, rate, currency) : '';
}
