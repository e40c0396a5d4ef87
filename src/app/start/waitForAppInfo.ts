import { call, delay, put, race, select, take } from 'typed-redux-saga';
import { selectIsOnline, selectShowCheckNetworkPopup } from '#/core/app/appSelectors';
import { AppActions } from '#/core/app/appSlice';
import { AppInfoActions } from '#/core/appInfo/appInfoSlice';
import { retryPauses } from '#/core/workflow/retryPauses';

/** A request that has neither succeeded nor failed after so many pauses counts as lost. */
const LOST_AFTER_PAUSES = 30;

/** For so long a request may be silent until the user is told. */
const NOTICE_DELAY = 8000;

const { setIsOnline, setStatusCheckNetworkPopup, setStatusMaintenancePopup } = AppActions;

/** The start waits for the first alone: only who chooses a country needs the others. */
export function* requestAppInfoAndCountries() {
  yield* put(AppActions.getAppInfo({ forceUpdate: true }));
  yield* put(AppInfoActions.getAppCountries());
}

function* timeOutWithNotice(noticeDelay: number, time: number) {
  if (noticeDelay) yield* delay(noticeDelay); // a notice that is there must not flicker
  yield* put(setStatusCheckNetworkPopup(true));
  yield* delay(time - noticeDelay);
  return true;
}

const { setAppInfo, getApplicationInfoFail, getApplicationInfoError } = AppInfoActions;
const FAILURES = [getApplicationInfoFail.type, getApplicationInfoError.type];

/** The start can't go on without it, so it is asked for again until it comes: after a pause, or when online. */
function* retryUntilAppInfo() {
  yield* take(AppActions.getAppInfo.type);
  let noticeDelay = NOTICE_DELAY;
  for (const pause of retryPauses()) {
    const signals = () => ({ answered: take(setAppInfo.type), online: take(setIsOnline.type) });
    const lost = call(timeOutWithNotice, noticeDelay, pause * LOST_AFTER_PAUSES);
    const first = yield* race({ ...signals(), failed: take(FAILURES), lost });
    if (first.answered) return;
    noticeDelay = first.lost ? 0 : NOTICE_DELAY; // asking once more takes the word back
    if (first.failed) {
      const isOnline = yield* select(selectIsOnline());
      if (isOnline) {
        // Whatever the failure, the splash has to say something. Of a lost connection it does by now.
        const isNetworkBlamed = yield* select(selectShowCheckNetworkPopup());
        yield* put(setStatusMaintenancePopup(!isNetworkBlamed));
        if (isNetworkBlamed) noticeDelay = 0;
      }
      const then = yield* race({ ...signals(), ...(isOnline && { paused: delay(pause) }) });
      if (then.answered) return;
    }
    yield* call(requestAppInfoAndCountries);
  }
}

/** What was said of failures on the way is then out of date. */
export function* waitForAppInfo() {
  yield* call(retryUntilAppInfo);
  yield* put(setStatusCheckNetworkPopup(false));
  yield* put(setStatusMaintenancePopup(false));
}
