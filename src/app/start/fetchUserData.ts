import type { Action } from '@reduxjs/toolkit';
import { call, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { selectIsShowLottery, selectIsShowMissions, selectIsShowStreaks } from '#/core/appInfo/accessLevels';
import { UserActions } from '#/core/user/userSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { ALL_REDEEMS, RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import { StationTypesActions } from '#/features/stations/stationTypesSlice';
import { StreaksActions } from '#/features/streaks/streaksSlice';

type DataSet = { request: () => Action; isOffered?: () => (state: RootState) => boolean };

/** What the screens of a signed-in user live on, in the order in which it is fetched. */
const DATA_SETS: DataSet[] = [
  { request: BrandsActions.getBrandsData },
  { request: ScannerActions2.getRecyclingBag },
  { request: StationTypesActions.getStationTypesData },
  { request: HouseholdActions.getHouseholdAccounts },
  { request: CharitiesActions.getCharityButtonDetails },
  { request: ReceiptsActions.getVouchersReceipts },
  { request: VouchersActions.getVouchersData },
  { request: RedeemsActions.getNextPossibleRedeemsReceipts },
  { request: LevelsActions.getUserGamificationState },
  { request: UserActions.getUserRecycleHistory },
  { request: ChallengeActions.getChallenges },
  { request: MissionsActions.getActiveMissions, isOffered: selectIsShowMissions },
  { request: StreaksActions.getActiveStreaks, isOffered: selectIsShowStreaks },
  { request: LotteryActions.getActiveLotteries, isOffered: selectIsShowLottery },
];

/** What spends, earns or books something may have changed all of it. The history's screens load for themselves. */
export function* fetchAfterUnconfirmed() {
  yield* put(BalanceActions.getBalance());
  yield* put(RedeemsActions.getRedeems(ALL_REDEEMS));
  yield* put(RedeemsActions.getNextPossibleRedeems());
  yield* put(StationsActions.getMyStations());
  yield* put(ShoppingListActions.getAllShoppingLists());
  yield* call(fetchUserData);
}

export function* fetchUserData() {
  for (const { request, isOffered } of DATA_SETS) {
    if (!isOffered || (yield* select(isOffered()))) yield* put(request());
  }
}
