import { call, delay, put, race, select, take } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectPhase } from '#/core/store/phases';
import { every, latest } from '#/core/workflow/watch';
import { selectTrustlyInProgress, selectTrustlyWait } from '#/features/balance/balanceSelectors';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { selectBankAccounts, selectError } from '../bankAccountsSelectors';
import { BankAccountsActions } from '../bankAccountsSlice';
import { FETCHING_NOTICE } from './fetchingNotice';

/** As long as the user is asked to wait. */
const LONGEST_WAIT = 5 * 60 * 1000;
const PAUSE = 5000;
/** Each failure opens a popup. */
const PAUSE_AFTER_FAILURE = 55_000;

const { changeTrustlyInProgressStatus, setTrustlyWait } = BalanceActions;
const { getAccountsData, getAccounts, getAccountsSuccess } = BankAccountsActions;
const { refresh, refreshSuccess, refreshFail, refreshError } = BankAccountsActions;

function* hideNotice() {
  const notices = yield* select(({ appNotification }: RootState) => appNotification.notifications);
  for (const { id, type, visible } of notices) {
    if (type === FETCHING_NOTICE && visible) yield* put(AppNotificationActions.removeNotification(id));
  }
}

/** Asks for the list again and again, wherever the user is. */
function* pollAccounts() {
  while (true) {
    yield* delay(PAUSE);
    if (yield* select(selectError())) yield* delay(PAUSE_AFTER_FAILURE);
    if (!(yield* select(selectIsOnline()))) continue;
    yield* put(refresh());
    yield* take([refreshSuccess, refreshFail, refreshError]);
  }
}

/** Ends a wait when its time is up. What it began with is saved, so that it can be taken up after a restart. */
function* timeWait() {
  if (!(yield* select(selectTrustlyInProgress()))) return yield* call(hideNotice);
  let wait = yield* select(selectTrustlyWait());
  if (!wait) {
    wait = { until: Date.now() + LONGEST_WAIT };
    yield* put(setTrustlyWait(wait));
    if ((yield* select(selectPhase(getAccounts))) === 'ready') yield* call(refreshSuccessSaga);
  }
  const timeLeft = Math.min(Math.max(wait.until - Date.now(), 0), LONGEST_WAIT);
  yield* race([delay(timeLeft), call(pollAccounts)]);
  yield* put(changeTrustlyInProgressStatus(false));
}

/**
 * Which account is new shows only beside the ones of the wait's first list. Goes by ids, for the user may delete an
 * account or add another kind meanwhile.
 */
export function* refreshSuccessSaga() {
  const wait = yield* select(selectTrustlyWait());
  if (!wait) return;
  const { knownIds } = wait;
  const accounts = yield* select(selectBankAccounts());
  if (!knownIds) {
    yield* put(setTrustlyWait({ ...wait, knownIds: accounts.map(({ id }) => id) }));
  } else if (accounts.some(({ id, type }) => type === 'trustly' && !knownIds.includes(id))) {
    yield* put(changeTrustlyInProgressStatus(false));
  }
}

export const trustlyWaitWatchers = () => [
  latest([changeTrustlyInProgressStatus, getAccountsData], timeWait),
  every([refreshSuccess, getAccountsSuccess], refreshSuccessSaga),
];
