import type { Action } from '@reduxjs/toolkit';
import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import { selectIsOnline } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { retryPauses } from '#/core/workflow/retryPauses';

/** A request that has neither succeeded nor failed after so many pauses counts as lost. */
const LOST_AFTER_PAUSES = 30;

/** For so long a request may be silent until the user is told. */
const PATIENCE = 8000;

const { setIsOnline, setStatusCheckNetworkPopup, setStatusMaintenancePopup } = AppActions;

type StartRequest = { ask: () => Action; answer: string; failures: string[] };

const appInfo: StartRequest = {
  ask: () => AppActions.getAppInfo({ forceUpdate: true }),
  answer: AppInfoActions.setAppInfo.type,
  failures: [AppInfoActions.getApplicationInfoFail.type, AppInfoActions.getApplicationInfoError.type],
};

const countries: StartRequest = {
  ask: AppInfoActions.getAppCountries,
  answer: AppInfoActions.getAppCountriesSuccess.type,
  failures: [AppInfoActions.getAppCountriesFail.type, AppInfoActions.getAppCountriesError.type],
};

export function* requestAppInfoAndCountries() {
  for (const { ask } of [appInfo, countries]) yield* put(ask());
}

function* loseHope(patience: number, time: number) {
  yield* delay(patience);
  yield* put(setStatusCheckNetworkPopup(true));
  yield* delay(time - patience);
  return true;
}

/** The start can't go on without the answer, so it is asked for again until it comes: after a pause, or when online. */
function* waitForAnswer({ ask, answer, failures }: StartRequest) {
  yield* take(ask().type);
  let patience = PATIENCE;
  for (const pause of retryPauses()) {
    const signals = () => ({ answered: take(answer), online: take(setIsOnline.type) });
    const lost = call(loseHope, patience, pause * LOST_AFTER_PAUSES);
    const first = yield* race({ ...signals(), failed: take(failures), lost });
    if (first.answered) return;
    patience = first.lost ? 0 : PATIENCE; // asking once more takes the word back
    if (first.failed) {
      const isOnline = yield* select(selectIsOnline());
      if (isOnline) yield* put(setStatusMaintenancePopup(true)); // whatever the failure, the splash has to say something
      const then = yield* race({ ...signals(), ...(isOnline && { paused: delay(pause) }) });
      if (then.answered) return;
    }
    yield* put(ask());
  }
}

/**
 * Waits for the app information, and for the countries unless they fail: only their choice shows them, and it asks again.
 * What was said of failures on the way is then out of date.
 */
export function* waitForStartAnswers() {
  const waiting = yield* fork(waitForAnswer, countries);
  yield* call(waitForAnswer, appInfo);
  if (waiting.isRunning())
    yield* race({ ended: take([countries.answer, ...countries.failures]), late: delay(PATIENCE) });
  yield* cancel(waiting);
  yield* put(setStatusCheckNetworkPopup(false));
  yield* put(setStatusMaintenancePopup(false));
}
