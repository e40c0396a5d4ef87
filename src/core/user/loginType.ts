/** The ways to sign in, as the running one and the last one are remembered. */
export const loginType = {
  GOOGLE: 'VY_LOGIN_TYPE_GOOGLE',
  FACEBOOK: 'VY_LOGIN_TYPE_FACEBOOK',
  APPLE: 'VY_LOGIN_TYPE_APPLE',
  PASSWORD: 'VY_LOGIN_TYPE_PASSWORD',
  AUTO: 'VY_LOGIN_TYPE_AUTO',
  REGISTER: 'VY_LOGIN_TYPE_REGISTER',
} as const;

export type LoginType = (typeof loginType)[keyof typeof loginType];
