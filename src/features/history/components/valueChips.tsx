import { Fragment, type ReactNode } from 'react';
import type { HistoryAmounts } from '#/api/records/historyEntry';
import { checkSymbol } from '../checkSymbol';
import { AmountChip } from './AmountChip';

type Options = {
  values: HistoryAmounts;
  currency?: string;
  rate?: number | null;
  /** The sign of Coins and cash; it wins over `isFromMe`. */
  forceSymbol?: string;
  isFromMe?: boolean;
};

type FullOptions = Options & {
  /** Leaves out the carbon dioxide and the extra slot. */
  justValue?: boolean;
  /** Fills the slot of an entry that has earned nothing. */
  renderAdditionalComponent?: () => ReactNode;
};

const signOf = ({ forceSymbol, isFromMe }: Options) => forceSymbol ?? (isFromMe ? '-' : '');
const converted = (cash: number, { rate }: Options) => (cash * (rate ?? 1)).toFixed(2);

export function getValuesString(options: FullOptions): ReactNode[] {
  const { values, currency, justValue, renderAdditionalComponent } = options;
  const { points, cash, xp, co2 } = values;
  const sign = signOf(options);
  return [
    !justValue && points === 0 && cash === 0 && !xp && <Fragment key="extra">{renderAdditionalComponent?.()}</Fragment>,
    xp && <AmountChip key="xp" kind="xp" amount={xp} />,
    points && <AmountChip key="points" kind="points" amount={checkSymbol(points, sign)} />,
    cash && <AmountChip key="cash" kind="cash" amount={checkSymbol(converted(cash, options), sign, currency)} />,
    !justValue && co2 && <AmountChip key="co2" kind="co2" amount={`~${co2}`} />,
  ].filter(Boolean);
}

/** With the units written out behind the amounts. */
export function getValuesReferralString(options: Options): ReactNode[] {
  const { values, currency = '' } = options;
  const { points, cash } = values;
  const sign = signOf(options);
  return [
    points && <AmountChip key="points" kind="points" amount={checkSymbol(points, sign)} withCoins />,
    cash && <AmountChip key="cash" kind="cash" amount={`${checkSymbol(converted(cash, options), sign)} ${currency}`} />,
  ].filter(Boolean);
}
