import type { ComponentType } from 'react';
import { StyleSheet } from 'react-native';
import type { HistoryEntry } from '#/api/records/historyEntry';
import { transactionTypes } from '#/core/constants';
import { lookupTable } from '#/core/data/lookupTable';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrencySymbol, selectUserExchangeRate } from '#/core/user/userSelectors';
import type { ListItemProps } from '#/ui/infiniteScroll/InfiniteScroll';
import { Border } from '#/ui/layout/Border';
import { sizes } from '#/ui/theme/theme';
import { ApprovePackage } from './elements/ApprovePackage';
import { ElementChallenge } from './elements/ElementChallenge';
import type { ElementProps } from './elements/ElementFrame';
import {
  ElementDonation,
  ElementMoneyVoucher,
  ElementReceipt,
  ElementRedeem,
  ElementReferral,
  ElementVoucher,
} from './elements/moneyElements';
import {
  ElementGift,
  ElementLottery,
  ElementMissions,
  ElementStreak,
  ElementTreasure,
} from './elements/rewardElements';
import { ElementPreScan, ElementScan } from './elements/scanElements';
import { ElementSystem, ElementTransfer } from './elements/transferElements';

const BY_SUBTYPE = lookupTable<ComponentType<ElementProps>>({ scans: ElementPreScan, recycle: ElementScan });

type Kind = (typeof transactionTypes)[keyof typeof transactionTypes];

const BY_TYPE = lookupTable<ComponentType<ElementProps>>({
  [transactionTypes.VOUCHERS]: ElementVoucher,
  [transactionTypes.MONEY_VOUCHER]: ElementMoneyVoucher,
  [transactionTypes.RECEIPTS]: ElementReceipt,
  [transactionTypes.DONATIONS]: ElementDonation,
  [transactionTypes.DONATION_CAMPAIGN]: ElementDonation,
  [transactionTypes.SCANS]: ElementScan,
  [transactionTypes.REDEEMS]: ElementRedeem,
  [transactionTypes.REDEEMS_TRUSTLY]: ElementRedeem,
  [transactionTypes.REDEEMS_PAYPAL]: ElementRedeem,
  [transactionTypes.REFERRAL]: ElementReferral,
  [transactionTypes.TRANSFERS]: ElementTransfer,
  [transactionTypes.SYSTEM]: ElementSystem,
  [transactionTypes.APPROVE_PACKAGE]: ApprovePackage,
  [transactionTypes.CHALLENGES]: ElementChallenge,
  [transactionTypes.GIFT]: ElementGift,
  [transactionTypes.PRE_SCAN]: ElementPreScan,
  [transactionTypes.MISSION]: ElementMissions,
  [transactionTypes.STREAK]: ElementStreak,
  [transactionTypes.TREASURE]: ElementTreasure,
  [transactionTypes.LOTTERY]: ElementLottery,
} satisfies Record<Kind, ComponentType<ElementProps>>);

/** One entry of the history; nothing for a kind that the app doesn't know. */
export function HistoryListItem({ item, shouldBorderRender }: ListItemProps<HistoryEntry>) {
  const currency = useSelect(selectCurrencySymbol) ?? undefined;
  const rate = useSelect(selectUserExchangeRate);
  const Element = BY_SUBTYPE[item.subtype ?? ''] ?? BY_TYPE[item.type];
  if (!Element) return null;
  return (
    <>
      {shouldBorderRender && <Border style={styles.rule} />}
      <Element data={item} currency={currency} rate={rate} />
    </>
  );
}

const styles = StyleSheet.create({ rule: { width: 'auto', marginHorizontal: sizes.SPACING_BASE } });
