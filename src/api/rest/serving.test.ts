import type { UnknownAction } from '@reduxjs/toolkit';
import { runSaga } from 'redux-saga';
import { AppActions } from '#/core/app/appSlice';
import { actionSet } from '#/core/store/actionSet';
import { change, outcomesOf } from '#/core/store/requestActions';
import { Cancelled } from '#/core/workflow/Cancelled';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { stateAfter } from '#test/stateAfter';
import { requestFailure } from './RequestFailure';
import { serving, type FailureOptions } from './serving';

const { actions } = actionSet('Bag/', { ...change('leaveBag')<string>(), ...change('emptyBag')<string>() });

const state = stateAfter(AppActions.setIsOnline({ networkType: 'wifi' }));
const body = { success: false, error: 'No' };
const refusal = requestFailure('400', { status: 400, response: { status: 400, statusCode: 400, header: {}, body } });

/** What comes of a request whose steps end so, in order. */
async function outcome(answer: () => string, failureOptions?: FailureOptions) {
  const told: unknown[] = [];
  jest.spyOn(AnalyticsService, 'sendEvent').mockImplementation(async (_event, payload) => {
    told.push((payload as { module: string }).module);
    return null;
  });
  const leaveBag = serving(
    actions,
    'leaveBag',
    function* (bag) {
      return `${answer()} ${bag}`;
    },
    failureOptions,
  );
  const request = actions.leaveBag(
    'home',
    (result) => told.push(result),
    () => told.push('rejected'),
  );
  const dispatch = ({ type }: UnknownAction) => told.push(type);
  told.push(await runSaga({ dispatch, getState: () => state }, leaveBag, request).toPromise());
  return told;
}

const failWith = (failure: unknown) => () => {
  throw failure;
};

test('a request gives its caller what its steps return', async () => {
  expect(await outcome(() => 'left')).toEqual(['left home', 'left home']);
});

test('a request fails by its name, or as another one does', async () => {
  expect(await outcome(failWith(refusal))).toEqual([
    'Bag/LEAVE_BAG_FAIL',
    'rejected',
    'Bag/LEAVE_BAG_ERROR',
    'leaveBagSaga',
    false,
  ]);
  const failureOptions = { ...outcomesOf(actions, 'emptyBag'), extraInfo: { module: 'goSaga' } };
  expect(await outcome(failWith(refusal), failureOptions)).toEqual([
    'Bag/EMPTY_BAG_FAIL',
    'rejected',
    'Bag/EMPTY_BAG_ERROR',
    'goSaga',
    false,
  ]);
});

test('a request that has told everything only stops its caller', async () => {
  expect(await outcome(failWith(new Cancelled()))).toEqual(['rejected', false]);
});
