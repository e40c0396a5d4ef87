import { runSaga } from 'redux-saga';
import * as navigation from '#/core/navigation/navigationService';
import { ACCEPT_TERMS } from '#/core/routes';
import { noteServiceTime } from '#/core/time/serviceClock';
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

test('who signs in accepts the terms on the service’s day, whatever the phone’s clock says', () => {
  noteServiceTime('2026-05-13T12:00:00Z', Date.now());
  expect(signInAppData('SE').date_approve_term_of_user).toBe('2026-05-13T12:00:00.000Z');
  noteServiceTime(new Date().toISOString(), Date.now());
});
