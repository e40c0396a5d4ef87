import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import {
  selectIsShowLottery,
  selectIsShowMissions,
  selectIsShowStreaks,
  selectShouldShowDonationCampaign,
} from '#/core/appInfo/accessLevels';
import { selectRequestStatus } from '#/core/store/phases';
import { UserActions } from '#/core/user/userSlice';
import { BrandsActions } from '#/features/brands/brandsSlice';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { StationTypesActions } from '#/features/stations/stationTypesSlice';
import { StreaksActions } from '#/features/streaks/streaksSlice';
import type { RootState } from '../reducers';

type Request = { type: string };
type DataSet = {
  request: (() => Action) & Request;
  /** By whose outcomes it is known, if that is another one. */
  answer?: Request;
  isOffered?: () => (state: RootState) => boolean;
};

/** What the screens of a signed-in user live on, in the order in which it is fetched. */
const DATA_SETS: DataSet[] = [
  { request: BrandsActions.getBrandsData, answer: BrandsActions.getBrands },
  { request: ScannerActions2.getRecyclingBag },
  { request: StationTypesActions.getStationTypesData, answer: StationTypesActions.getStationTypes },
  { request: HouseholdActions.getHouseholdAccounts },
  { request: CharitiesActions.getCharityButtonDetails, isOffered: selectShouldShowDonationCampaign },
  { request: ReceiptsActions.getVouchersReceipts },
  { request: VouchersActions.getVouchersData, answer: VouchersActions.getVouchers },
  { request: RedeemsActions.getNextPossibleRedeemsReceipts },
  { request: LevelsActions.getUserGamificationState },
  { request: UserActions.getUserRecycleHistory },
  { request: ChallengeActions.getChallenges },
  { request: MissionsActions.getActiveMissions, isOffered: selectIsShowMissions },
  { request: StreaksActions.getActiveStreaks, isOffered: selectIsShowStreaks },
  { request: LotteryActions.getActiveLotteries, isOffered: selectIsShowLottery },
];

/** Asks for what nobody has asked for yet, and for what has failed or grown old. */
export function* fetchUserData({ isSilent = false } = {}) {
  for (const { request, answer = request, isOffered } of DATA_SETS) {
    if (isOffered && !(yield* select(isOffered()))) continue;
    if ((yield* select(selectRequestStatus(answer))) !== 'due') continue;
    if (isSilent) yield* put(AppActions.silenceNextFailure(answer.type));
    yield* put(request());
  }
}
