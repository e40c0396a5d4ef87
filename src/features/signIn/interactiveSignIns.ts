import { UserActions } from '#/core/user/userSlice';

/** Somebody has signed in by hand. The automatic sign-in reports its success itself. */
export const interactiveSignIns = [
  UserActions.loginSuccess,
  UserActions.googleLoginSuccess,
  UserActions.appleLoginSuccess,
  UserActions.facebookLoginSuccess,
  UserActions.registerSuccess,
];
