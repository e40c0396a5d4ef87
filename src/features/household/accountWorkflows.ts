import { put, select } from 'typed-redux-saga';
import { request } from '#/api/rest/request';
import { getHouseholdAccountsApi, getSelectedbagDetailsApi } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { serving } from '#/api/rest/serving';
import { AppActions } from '#/core/app/appSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import type { ActionFields } from '#/core/store/ActionFields';
import { nameInSentence } from '#/core/text/nameInSentence';
import { Cancelled } from '#/core/workflow/Cancelled';
import { untilBagFetched } from '#/features/scanner/lookIntoBag';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import messages, { formatMessage } from '#/i18n/messages';
import { selectSelectedBagAmount, selectUserScans } from './bagSelectors';
import { selectGivenUpBag, selectHouseholdOfPackage } from './householdSelectors';
import { HouseholdActions } from './householdSlice';
import { chooseHousehold, choosePrivateBag, isRefusedWith, NOT_OWNED, requireOnline } from './householdSteps';

export const getHouseholdAccountsSaga = requestSaga(HouseholdActions, 'getHouseholdAccounts', getHouseholdAccountsApi, {
  success: HouseholdActions.getHouseholdTransitionalSuccess,
  isReloaded: true,
  extractResult: ({ body }) => body.results,
});

/** Stores a fetched list. Whose selected household is not in it any more scans into their own bag again. */
export function* getHouseholdSuccessTransitionalSaga({
  data: fetched,
}: ActionFields<typeof HouseholdActions.getHouseholdTransitionalSuccess>) {
  const { id, name } = yield* select(selectSelectedRecyclingBag());
  if (id && !fetched.data.some(({ _id }) => _id === id)) {
    const households = yield* select(selectHouseholdOfPackage());
    const packages = Object.keys(households).filter((one) => households[one] === id);
    yield* choosePrivateBag(null);
    // The answer to their own request may be late or lost.
    if (id !== (yield* select(selectGivenUpBag()))) yield* put(HouseholdActions.loseSelectedBag({ name, packages }));
    yield* put(ScannerActions2.getRecyclingBag());
  }
  yield* put(HouseholdActions.getHouseholdAccountsSuccess(fetched));
}

/** Others may have dropped its packages off before. What they have left is in the bag of who has scanned it. */
export function* tellOfLostBagSaga({ data }: ReturnType<typeof HouseholdActions.loseSelectedBag>) {
  yield* untilBagFetched();
  const amount = (yield* select(selectUserScans()))?.filter(({ id }) => data.packages.includes(String(id))).length;
  // Meanwhile the user may have joined another.
  if (!amount && (yield* select(selectSelectedRecyclingBag())).id) return;
  const { removedBag } = messages.app.household.notification;
  const message = formatMessage(amount ? removedBag : removedBag.noItems, { name: nameInSentence(data.name), amount });
  yield* put(AppNotificationActions.addNotification({ message, icon: 'info', autoClose: true }));
}

/** The selected bag takes its name, colour and members from each list that is stored. */
export function* updateSelectedBagSaga({ data }: ActionFields<typeof HouseholdActions.getHouseholdAccountsSuccess>) {
  const { id } = yield* select(selectSelectedRecyclingBag());
  const account = data.data.find(({ _id }) => _id === id);
  if (account) yield* chooseHousehold(account);
}

/** A bag was refused. Only the list tells whether it is gone: by now the user may have left it, or joined it again. */
export function* checkBagAccessSaga() {
  yield* put(AppActions.silenceNextFailure(HouseholdActions.getHouseholdAccounts.type));
  yield* put(HouseholdActions.getHouseholdAccounts());
}

/** Of a household that is gone nothing is left in the fetched packages. Nobody has asked for this look, so it fails silently. */
export function* checkEmptyBagAccessSaga() {
  const { id: groupId } = yield* select(selectSelectedRecyclingBag());
  if (!groupId || (yield* select(selectSelectedBagAmount()))) return;
  try {
    yield* request(getSelectedbagDetailsApi, { groupId });
  } catch (failure) {
    if (isRefusedWith(failure, NOT_OWNED)) yield* checkBagAccessSaga();
  }
}

/** Checks that the user may still use the bag. */
export const getSelectedbagDetailsSaga = serving(HouseholdActions, 'getSelectedBagDetails', function* (data) {
  yield* requireOnline();
  try {
    yield* request(getSelectedbagDetailsApi, data);
  } catch (failure) {
    if (!isRefusedWith(failure, NOT_OWNED)) throw failure;
    yield* checkBagAccessSaga();
    yield* put(HouseholdActions.getSelectedBagDetailsFail(NOT_OWNED));
    throw new Cancelled();
  }
  yield* put(HouseholdActions.getSelectedBagDetailsSuccess());
});
