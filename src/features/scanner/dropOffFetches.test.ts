import { newcomerUser } from '#sandbox/seed/users';
import { selectRequestStatus } from '#/core/store/phases';
import { ChallengeActions } from '#/features/challenges/challengesSlice';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { HouseholdActions } from '#/features/household/householdSlice';
import { until } from '#test/until';
import { startWholeApp } from '#test/wholeApp';
import type { DropOffRequest } from './dropOff';
import { ScannerActions2 } from './scannerSlice';

const OAT_DRINK = { code: '9520001100215', code_type: 'ean-13' };
const station = { latitude: 59.33, longitude: 18.06, id: 'stockholm-1', type_id: [], ignoreConditions: true };

test('a drop-off that meets a challenge fetches the bag once, and the challenges when its receipt is there', async () => {
  const { store, signIn, untilSettled, ask } = await startWholeApp();
  const { fetch } = globalThis;
  let fetched: string[] = [];
  globalThis.fetch = (address, options) => {
    fetched.push(String(address).replace(/.*\//, ''));
    return fetch(address, options);
  };
  signIn(newcomerUser);
  store.dispatch(ChallengeActions.getChallenges());
  store.dispatch(ScannerActions2.getRecyclingBag());
  await ask(ScannerActions2.scan, { type: 'barcodes', items: [OAT_DRINK] })();
  await until(() => store.getState().levels.isStreamConnection);
  await untilSettled();

  fetched = [];
  store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(store.getState().scanner2.recyclingBag));
  const request = { noCodeNeeded: true, stationToRecycle: station } as unknown as DropOffRequest;
  expect(await ask(ScannerActions2.confirmScan, request)()).toBe('done');
  await until(() => store.getState().station.receiptLoadingState === 0);
  await untilSettled();
  expect(store.getState().levels.recycleReceiptBagData).toHaveLength(1);
  expect(fetched.filter((name) => name === 'GetChallenges' || name === 'pre')).toEqual(['pre', 'GetChallenges']);
  expect(selectRequestStatus(CharitiesActions.getCharityButtonDetails)(store.getState())).toBe('due');
});
