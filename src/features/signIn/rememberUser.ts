import { put, select } from 'typed-redux-saga';
import { selectSavedUserData } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import type { SavedUserData } from '#/core/appSettings/initialAppSettings';
import type { SignedInUser } from '#/core/user/accountRequests';
import type { LoginType } from '#/core/user/loginType';

/** Makes the worker that lets the next sign-in on this phone begin where the last one left off. */
export const createRememberUserSaga = (lastLoginMethod: LoginType) =>
  function* persistUserData({ data }: { data?: SignedInUser }) {
    const { email, fullname, img } = data ?? {};
    yield* put(AppSettingsActions.setSavedUserData({ email, fullname, img, lastLoginMethod }));
  };

/** Has the next sign-in greet the user as they are by now. What hasn't changed may be missing. */
export function* updateRememberedUser(changed: Pick<SavedUserData, 'email' | 'fullname' | 'img'>) {
  const saved = yield* select(selectSavedUserData());
  if (!saved) return;
  const { email = saved.email, fullname = saved.fullname, img = saved.img } = changed;
  yield* put(AppSettingsActions.setSavedUserData({ ...saved, email, fullname, img }));
}
