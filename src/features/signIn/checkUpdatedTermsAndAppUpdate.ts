import { put, select } from 'typed-redux-saga';
import type { AppInfoRecord } from '#/core/appInfo/AppInfoRecord';
import { dayjs } from '#/core/dates/dayjs';
import { navigate } from '#/core/navigation/navigationService';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { ACCEPT_TERMS } from '#/core/routes';
import { serviceTime } from '#/core/time/serviceClock';
import { isLoggedIn, selectLastAcceptTermsDate } from '#/core/user/userSelectors';
import { UserActions } from '#/core/user/userSlice';

/**
 * Asks a user to accept terms that have changed since the day on which they last did. A change that is announced for a day
 * ahead waits until then.
 */
export function* checkUpdatedTermsAndAppUpdate({ termsOfUse }: AppInfoRecord) {
  if (!(yield* select(isLoggedIn()))) return;
  const accepted = yield* select(selectLastAcceptTermsDate());
  if (!accepted) {
    yield* put(UserActions.getProfile());
    return;
  }
  const changed = termsOfUse?.data_updated && dayjs(termsOfUse.data_updated).startOf('day');
  if (changed && changed.isBefore(serviceTime()) && dayjs(accepted).isBefore(changed)) {
    navigate(ACCEPT_TERMS, { lastScreen: yield* select(selectActiveRouteName()) });
  }
}
