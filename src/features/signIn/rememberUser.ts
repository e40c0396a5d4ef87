import { put } from 'typed-redux-saga';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import type { SignedInUser } from '#/core/user/accountRequests';
import type { LoginType } from '#/core/user/loginType';

/** Makes the worker that lets the next sign-in on this phone begin where the last one left off. */
export const rememberUser = (lastLoginMethod: LoginType) =>
  function* persistUserData({ data }: { data?: SignedInUser }) {
    const { email, fullname, img } = data ?? {};
    yield* put(AppSettingsActions.setSavedUserData({ email, fullname, img, lastLoginMethod }));
  };
