import { call, cancel, delay, fork, put, race, select, take } from 'typed-redux-saga';
import { lookUntilSeen, lookWhenAnswered } from '#/api/lostAnswers/outcome/look';
import { LONGEST_WORK, setStage, settle } from '#/api/lostAnswers/stages';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { SCANNER_RECEIPT } from '#/core/routes';
import { dropOffNotice } from './dropOff';
import { holdsAny, lookIntoBag } from './lookIntoBag';
import { selectConfirmScanInProgress, selectRecyclingBag } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

function* untilGone(scanIds: string[], key: string) {
  // First the user hears of the failure. And another try tells by itself how it ends.
  yield* delay(0);
  while ((yield* select(selectConfirmScanInProgress())) || holdsAny(yield* select(selectRecyclingBag()), scanIds)) {
    yield* take(ScannerActions2.getRecyclingBagSuccess);
    setStage(key, 'shown');
  }
}

function* awaitArrival(scanIds: string[], key: string) {
  // The bag may have been out of reach, too.
  const looking = yield* fork(lookWhenAnswered, lookIntoBag);
  const { isLate } = yield* race({
    isGone: call(untilGone, scanIds, key),
    isLate: delay(LONGEST_WORK),
  });
  yield* cancel(looking);
  if (!isLate) return true;
  // By now the service has done it, or never will. Packages that leave the bag later have gone another way.
  const bag = yield* lookUntilSeen(lookIntoBag);
  setStage(key, 'shown');
  return !holdsAny(bag, scanIds);
}

/** By then the map that has waited for it shows its receipt, which sees to the rest. In milliseconds. */
const UNTIL_SHOWN = 500;

/** The bag tells in the end what has become of a drop-off without an answer, unless the user has changed it since. */
export function* followDropOff({ data }: ReturnType<typeof ScannerActions2.followDropOff>) {
  const { key, report, result } = data;
  const scanIds = result.supportedMaterialScans.map(({ id }) => id);
  const { isDone } = yield* race({
    isDone: call(awaitArrival, scanIds, key),
    change: take([ScannerActions2.confirmScanSuccess, ScannerActions2.deleteScan]),
  });
  if (!isDone) return;
  settle(key);
  yield* put(ScannerActions2.setRecycleAnalyticsInfo(report));
  yield* put(ScannerActions2.confirmScanSuccess(result));
  yield* delay(UNTIL_SHOWN);
  if (selectActiveRouteName()() === SCANNER_RECEIPT) return;
  yield* put(ScannerActions2.sendRecycleEvents());
  yield* put(AppNotificationActions.addNotification(dropOffNotice()));
}
