import type { UnknownAction } from '@reduxjs/toolkit';
import { useDispatch } from 'react-redux';
import { loginType } from '#/core/user/loginType';
import { UserActions } from '#/core/user/userSlice';

const tokenActions: Partial<Record<string, () => UnknownAction>> = {
  [loginType.FACEBOOK]: UserActions.facebookToken,
  [loginType.GOOGLE]: UserActions.googleToken,
  [loginType.APPLE]: UserActions.appleToken,
};

/** Answers the function that begins the social sign-in of a login type. Any other type begins nothing. */
export function useSocialSignIn() {
  const dispatch = useDispatch();
  return (type: string) => {
    const begin = tokenActions[type];
    if (begin) dispatch(begin());
  };
}
