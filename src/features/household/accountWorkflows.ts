import { call, put, select } from 'typed-redux-saga';
import type { HouseholdAccount } from '#/api/records/household';
import { ask } from '#/api/rest/ask';
import type { ApiEnvelope } from '#/api/rest/Api';
import { getHouseholdAccountsApi, getSelectedbagDetailsApi } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { endWithFailure } from '#/api/rest/endWithFailure';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import messages, { formatMessage } from '#/i18n/messages';
import { selectUserScans } from './bagSelectors';
import { HouseholdActions } from './householdSlice';
import { chooseHousehold, choosePrivateBag, isRefusedWith, requireOnline, type Served } from './householdSteps';
import { getCountRecyclingListById } from './recyclingBagGroups';

const NOT_OWNED = 'group_not_owned';

export const getHouseholdAccountsSaga = endpointSagaCreator<ApiEnvelope<HouseholdAccount>, HouseholdAccount[]>({
  endpoint: getHouseholdAccountsApi,
  success: HouseholdActions.getHouseholdTransitionalSuccess,
  fail: HouseholdActions.getHouseholdAccountsFail,
  error: HouseholdActions.getHouseholdAccountsError,
  reloadAction: HouseholdActions.getHouseholdAccounts,
  extractResult: ({ body }) => body.results ?? [],
});

/** Stores a fetched list. Whose selected household is not among the others any more scans into their own bag again. */
export function* getHouseholdSuccessTransitionalSaga({
  data: fetched,
}: Served<typeof HouseholdActions.getHouseholdTransitionalSuccess>) {
  const { id, name } = yield* select(selectSelectedRecyclingBag());
  if (id && fetched.data.length && !fetched.data.some(({ _id }) => _id === id)) {
    const amount = getCountRecyclingListById((yield* select(selectUserScans())) ?? [], id);
    const { removedBag } = messages.app.household.notification;
    const message = formatMessage(amount ? removedBag : removedBag.noItems, { name, amount });
    yield* put(AppNotificationActions.addNotification({ message, icon: 'info', autoClose: true, numberOfLines: 3 }));
    yield* choosePrivateBag(null);
  }
  yield* put(HouseholdActions.getHouseholdAccountsSuccess(fetched));
}

/** The selected bag takes its name, colour and members from each list that is stored. */
export function* updateSelectedBagSaga({ data }: Served<typeof HouseholdActions.getHouseholdAccountsSuccess>) {
  const { id } = yield* select(selectSelectedRecyclingBag());
  const account = data.data.find(({ _id }) => _id === id);
  if (account) yield* chooseHousehold(account);
}

/** Checks that the user may still use the bag. */
export function* getSelectedbagDetailsSaga({
  data,
  resolve,
  reject,
}: Served<typeof HouseholdActions.getSelectedBagDetails>) {
  try {
    yield* requireOnline();
    yield* ask(getSelectedbagDetailsApi, data);
    yield* put(HouseholdActions.getSelectedBagDetailsSuccess());
    resolve?.(undefined);
  } catch (err) {
    if (isRefusedWith(err, NOT_OWNED)) {
      yield* put(HouseholdActions.getSelectedBagDetailsFail(NOT_OWNED));
      reject?.();
      return;
    }
    yield* call(endWithFailure, {
      err,
      failAction: HouseholdActions.getSelectedBagDetailsFail,
      errorAction: HouseholdActions.getSelectedBagDetailsError,
      reject,
      extraInfo: { module: 'getSelectedBagDetailsSaga' },
    });
  }
}
