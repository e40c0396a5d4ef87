import { runSaga } from 'redux-saga';
import * as navigation from '#/core/navigation/navigationService';
import { ACCEPT_TERMS } from '#/core/routes';
import { noteServiceTime } from '#/core/time/serviceClock';
import { UserActions } from '#/core/user/userSlice';
import { stateAfter } from '#test/stateAfter';
import { checkUpdatedTermsAndAppUpdate } from './checkUpdatedTermsAndAppUpdate';
import { signInAppData } from './signInAppData';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-10T12:00') }));
afterEach(() => jest.useRealTimers());

test.each([
  ['2026-05-09T23:59', '2026-05-10T15:00', true],
  ['2026-05-10T08:00', '2026-05-10T15:00', false],
  ['2026-05-09T23:59', '2026-05-11T00:00', false],
])('who accepted at %s is asked about terms of %s: %s', async (dateAcceptTermsOfUse, data_updated, isAsked) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  const state = stateAfter();
  const getState = () => ({ ...state, user: { ...state.user, id: 1, dateAcceptTermsOfUse } });
  await runSaga({ getState }, checkUpdatedTermsAndAppUpdate, { params: {}, termsOfUse: { data_updated } }).toPromise();
  expect(navigate.mock.calls.map(([route]) => route)).toEqual(isAsked ? [ACCEPT_TERMS] : []);
  navigate.mockRestore();
});

test.each([
  ['late', '2026-05-13T12:00:00.000Z'],
  ['early', '2026-05-07T12:00:00.000Z'],
])('on a phone whose clock is days %s, terms are accepted on the service’s day', (_clock, now) => {
  noteServiceTime(now, Date.now());
  expect(signInAppData('SE').date_approve_term_of_user).toBe(now);
  expect(stateAfter(UserActions.acceptTermsSuccess()).user.dateAcceptTermsOfUse).toBe(now);
});
