import { call, delay, race, select, take } from 'typed-redux-saga';
import type { ScanRecord } from '#/api/records/scan';
import type { Workflow } from '#/core/workflow/watch';
import { refreshBagSilently } from './refreshBagSilently';
import { selectRecyclingBag } from './scannerSelectors';
import { ScannerActions2 } from './scannerSlice';

/** Where one answer got lost the next one may, too, or be long in coming. In milliseconds. */
const TIMEOUT = 3000;
const MAX_TIMES = 3;

/** Whether it has come; what is waited for may go on without. */
export function* untilBagFetched() {
  const { isFetched } = yield* race({
    isFetched: take(ScannerActions2.getRecyclingBagSuccess),
    hasFailed: take([ScannerActions2.getRecyclingBagFail, ScannerActions2.getRecyclingBagError]),
    isLate: delay(TIMEOUT),
  });
  return Boolean(isFetched);
}

/** The bag as the service has it now. Gives nothing when that can't be found out. */
export function* lookIntoBag(): Workflow<ScanRecord[] | undefined> {
  for (let time = 1; time <= MAX_TIMES; time++) {
    yield* call(refreshBagSilently);
    if (yield* untilBagFetched()) return yield* select(selectRecyclingBag());
  }
  return undefined;
}

export const holdsAny = (bag: { id: string }[], scanIds: string[]) => bag.some(({ id }) => scanIds.includes(id));
