import type { Charity } from '#/api/records/charity';
import type { Voucher } from '#/api/records/voucher';
import type { RootState } from '#/app/reducers';
import { actionSet } from '#/core/store/actionSet';

/*
 * What the app's frame and its links ask of features that are still to come, under the names that these will have.
 * Until then nobody answers the requests, and there are no coupons or charities. A feature that arrives takes its lines
 * from here.
 */

const withData = (data: object = {}) => ({ data });

export const { actions: ShoppingListActions } = actionSet('ShoppingList/', { getInviteDetails: withData });
export const { actions: TrophiesActions } = actionSet('Trophies/', { getTrophyStatus: withData });

export const { actions: CharitiesActions } = actionSet('Charities/', { getCharityButtonDetails: withData });

export const { actions: VouchersActions } = actionSet('Vouchers/', {
  getVouchers: withData,
  getVouchersData: withData,
});
export const { actions: BrandsActions } = actionSet('Brands/', { getBrands: withData, getBrandsData: withData });
export const { actions: ReceiptsActions } = actionSet('Receipts/', { getVouchersReceipts: withData });
export const { actions: RedeemsActions } = actionSet('Redeems/', {
  getNextPossibleRedeems: withData,
  getNextPossibleRedeemsReceipts: withData,
});

export const selectChallengesAndLotteries =
  () =>
  ({ challenges, lotteries }: RootState) => [
    ...challenges.challenges.filter(({ showInList }) => showInList),
    ...lotteries.activeLottery,
  ];
export const selectLotteriesHistory =
  () =>
  ({ lotteries }: RootState) =>
    lotteries.lotteriesHistory;
export const selectCharities = () => (): Charity[] => [];
export const selectVoucherById = (_id: string, _mode: string) => (): Voucher | undefined => undefined;
