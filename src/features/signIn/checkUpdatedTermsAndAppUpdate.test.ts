import { runSaga } from 'redux-saga';
import * as navigation from '#/core/navigation/navigationService';
import { ACCEPT_TERMS } from '#/core/routes';
import { stateAfter } from '#test/stateAfter';
import { checkUpdatedTermsAndAppUpdate } from './checkUpdatedTermsAndAppUpdate';

const HOUR = 60 * 60 * 1000;
const inHours = (hours: number) => new Date(Date.now() + hours * HOUR).toISOString();

test.each([
  ['that changed today', 0, 1],
  ['that change in three days', 72, 0],
])(
  'whoever accepted the old terms is asked about terms %s: %i hours from now, %i times',
  async (_when, hours, times) => {
    const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
    const state = stateAfter();
    const user = { ...state.user, id: 1, dateAcceptTermsOfUse: inHours(-72) };
    const termsOfUse = { data_updated: inHours(hours) };
    const getState = () => ({ ...state, user });
    await runSaga({ getState }, checkUpdatedTermsAndAppUpdate, { params: {}, termsOfUse }).toPromise();
    expect(navigate.mock.calls.filter(([route]) => route === ACCEPT_TERMS)).toHaveLength(times);
    navigate.mockRestore();
  },
);
