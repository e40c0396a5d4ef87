import type { Action } from '@reduxjs/toolkit';
import { put, select } from 'typed-redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { ISActions, type ISKey } from '#/core/infiniteScroll/infiniteScrollSlice';
import { fetchNameOf, selectHasBeenAsked } from '#/core/store/phases';
import { UserActions } from '#/core/user/userSlice';
import { every } from '#/core/workflow/watch';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { BankAccountsActions } from '#/features/bankAccounts/bankAccountsSlice';
import { loadReceipts, PENDING_FEED, USED_FEED } from '#/features/cashback/receiptFeeds';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { LotteryActions, WHOLE_HISTORY } from '#/features/challenges/lotteriesSlice';
import { MoneyVouchersActions } from '#/features/coupons/moneyVouchersSlice';
import { ALL_REDEEMS, RedeemsActions } from '#/features/coupons/redeemsSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { LevelsActions } from '#/features/levels/levelsSlice';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { selectCurrentShoppingListID } from '#/features/shoppingLists/shoppingListSelectors';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { StationsActions } from '#/features/stations/stationsSlice';
import { StreaksActions } from '#/features/streaks/streaksSlice';
import { deviceInfo } from '#/services/deviceInfo';
import type { RootState } from '../reducers';

type Request = { type: string };
type Ask = (state: RootState) => Action | undefined;

/** By the request that shows whether anybody has asked, where another one is to fetch it again. */
const refetchedBy = ({ type }: Request, ask: Ask) => ({ type, ask });
const refetchedByItself = (request: (() => Action) & Request) => refetchedBy(request, () => request());

const ofFeed = (key: ISKey): Request => ({ type: fetchNameOf(ISActions.getIsData.type, key) });
/** Pages of a list are fetched again by whoever shows it. */
const pages = (...keys: ISKey[]) => keys.map((key) => ({ ...ofFeed(key), ask: undefined }));

function openList(state: RootState) {
  const shoppingListId = selectCurrentShoppingListID()(state);
  return shoppingListId ? ShoppingListActions.getShoppingListById({ shoppingListId }) : undefined;
}

/** What the app keeps of the service's, by the endpoint that brings it. */
export const KEPT_ANSWERS = {
  // The user's record follows what was sent.
  getProfile: [],
  getBalance: [refetchedBy(BalanceActions.getBalance, BalanceActions.refresh)],
  getHistory: pages('history', 'historyPending'),
  getUserRecycleHistory: [refetchedByItself(UserActions.getUserRecycleHistory)],
  getRecyclingBag: [refetchedByItself(ScannerActions2.getRecyclingBag)],
  getHouseholdAccountsApi: [refetchedByItself(HouseholdActions.getHouseholdAccounts)],
  getMyStations: [refetchedByItself(StationsActions.getMyStations)],
  getBankAccounts: [refetchedByItself(BankAccountsActions.getAccounts)],
  getRedeems: [refetchedBy(RedeemsActions.getRedeems, () => RedeemsActions.getRedeems(ALL_REDEEMS))],
  getNextPossibleRedeemsByType: [
    refetchedByItself(RedeemsActions.getNextPossibleRedeems),
    refetchedByItself(RedeemsActions.getNextPossibleRedeemsReceipts),
  ],
  getVouchersReceipts: [refetchedByItself(ReceiptsActions.getVouchersReceipts)],
  getNextPossibleMoneyRedeems: [
    refetchedBy(MoneyVouchersActions.getMoneyVouchersValidation, () =>
      MoneyVouchersActions.getMoneyVouchersValidation({ deviceUID: deviceInfo.deviceUID }),
    ),
  ],
  getUserReceipts: ([PENDING_FEED, USED_FEED] as const).map((feed) =>
    refetchedBy(ofFeed(feed), () => loadReceipts(feed)),
  ),
  getAllShoppingLists: [refetchedByItself(ShoppingListActions.getAllShoppingLists)],
  getShoppingListById: [
    refetchedBy(ShoppingListActions.getShoppingListById, openList),
    refetchedByItself(ShoppingListActions.setActiveShoppingList),
  ],
  getChallenges: [refetchedByItself(ChallengeActions.getChallenges)],
  getLotteries: [refetchedByItself(LotteryActions.getActiveLotteries)],
  getLotteriesHistory: [
    refetchedBy(LotteryActions.getLotteriesHistory, () => LotteryActions.getLotteriesHistory(WHOLE_HISTORY)),
  ],
  getUserActiveMission: [refetchedByItself(MissionsActions.getActiveMissions)],
  getUserStreaks: [refetchedByItself(StreaksActions.getActiveStreaks)],
  getUserGamificationState: [refetchedByItself(LevelsActions.getUserGamificationState)],
  getNotifications: pages('news'),
} satisfies Record<string, { type: string; ask: Ask | undefined }[]>;

/** The endpoints whose answers a change can make out of date. */
export type KeptAnswer = keyof typeof KEPT_ANSWERS;

/** Fetches again what a request has changed, if anybody has asked for it before. */
function* refetch({ names }: ReturnType<typeof AppActions.refetch>) {
  const entries = names.flatMap((name): { type: string; ask: Ask | undefined }[] => KEPT_ANSWERS[name]);
  yield* put(AppActions.dataHaveAged(entries.filter(({ ask }) => !ask).map(({ type }) => type)));
  for (const { type, ask } of entries) {
    const state = yield* select();
    const action = selectHasBeenAsked({ type })(state as RootState) && ask?.(state as RootState);
    if (action) yield* put(action);
  }
}

export const refetchWatchers = () => [every(AppActions.refetch, refetch)];
