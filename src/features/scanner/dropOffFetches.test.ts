import { demoUser } from '#sandbox/seed/users';
import { until } from '#test/until';
import { startWholeApp } from '#test/wholeApp';
import { ChallengeActions } from '../challenges/challengesSlice';
import { HouseholdActions } from '../household/householdSlice';
import type { DropOffRequest } from './dropOff';
import { ScannerActions2 } from './scannerSlice';

const OAT_DRINK = { code: '9520001100215', code_type: 'ean-13' };
const station = { latitude: 59.33, longitude: 18.06, id: 'stockholm-1', type_id: [], ignoreConditions: true };

test('a drop-off fetches the challenges once, when its receipt is there', async () => {
  const { store, signIn, settled, ask } = await startWholeApp();
  const { fetch } = globalThis;
  let fetches = 0;
  globalThis.fetch = (address, options) => {
    if (String(address).endsWith('/GetChallenges')) fetches++;
    return fetch(address, options);
  };
  signIn(demoUser);
  store.dispatch(ChallengeActions.getChallenges());
  await ask(ScannerActions2.scan, { type: 'barcodes', items: [OAT_DRINK] })();
  await until(() => store.getState().levels.isStreamConnection);
  await settled();

  fetches = 0;
  store.dispatch(HouseholdActions.setTargetPackagesListForRecycle(store.getState().scanner2.recyclingBag));
  const request = { noCodeNeeded: true, stationToRecycle: station } as unknown as DropOffRequest;
  expect(await ask(ScannerActions2.confirmScan, request)()).toBe('done');
  await until(() => store.getState().station.receiptLoadingState === 0);
  await settled();
  expect(store.getState().levels.recycleReceiptBagData).toHaveLength(1);
  expect(fetches).toBe(1);
});
