import type { UnknownAction } from '@reduxjs/toolkit';
import { runSaga, type Saga } from 'redux-saga';
import type { RootState } from '#/app/reducers';
import { AnalyticsActions } from '#/core/analytics/analyticsSlice';
import { navigationRef } from '#/core/navigation/navigationService';
import { recordedAttribution } from '#/platform/attribution/index.web';
import { recordedProductAnalytics } from '#/platform/productAnalytics/index.web';
import { reduceFrom, stateAfter } from '#test/stateAfter';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { NavigationActions, updateNavigationState } from './navigationSlice';
import { onNavigateAnalytics, toggleScreenTracking } from './screenTrackingWorkflows';

let state: RootState;

const run = <Args extends unknown[]>(saga: (...args: Args) => Generator, ...args: Args) =>
  runSaga(
    { getState: () => state, dispatch: (action: UnknownAction) => (state = reduceFrom(state, action)) },
    saga as Saga,
    ...args,
  ).toPromise();

function show(name: string) {
  jest.spyOn(navigationRef, 'isReady').mockReturnValue(true);
  jest.spyOn(navigationRef, 'getCurrentRoute').mockReturnValue({ key: name, name });
  return run(onNavigateAnalytics, NavigationActions.navigate({ id: 1 }));
}

const told = () => recordedProductAnalytics.splice(0).map(([call, event]) => [call, event]);

beforeEach(() => {
  state = stateAfter();
  told();
});

test('screens are timed once the user is known', async () => {
  jest.spyOn(AnalyticsService, 'getIsIdentified').mockReturnValueOnce(false);
  await show('MoneyVouchers');
  expect(told()).toEqual([['track', 'Navigate: MoneyVouchers']]);
  expect(recordedAttribution.splice(0)).toEqual([['logEvent', 'navigate: Money Vouchers', { id: 1 }]]);
  expect(state.analytics.trackingScreen).toBeNull();

  await AnalyticsService.updateUserAttributes({ id: 7 });
  await show('ScannerReceipt');
  expect(told()).toEqual([
    ['track', 'Navigate: ScannerReceipt'],
    ['timeEvent', 'ScreenTracking'],
  ]);
  expect(recordedAttribution).toEqual([['logEvent', 'Navigate: ScannerReceipt', { id: 1 }]]);

  await show('Balance');
  expect(told()).toEqual([
    ['track', 'Navigate: Balance'],
    ['track', 'ScreenTracking'],
    ['timeEvent', 'ScreenTracking'],
  ]);
  expect(state.analytics.trackingScreen).toBe('Balance');
});

test('leaving the foreground ends the timing under the name of the screen', async () => {
  state = stateAfter(AnalyticsActions.setTrackingScreen('Balance'));
  await run(toggleScreenTracking, false);
  expect(recordedProductAnalytics).toEqual([['track', 'ScreenTracking', { screenName: 'Balance' }]]);
});

test('a move replaces only what it brings', () => {
  expect(updateNavigationState({ index: 0, key: 'a' }, { currentState: { index: 1 } })).toEqual({ index: 1, key: 'a' });
});
