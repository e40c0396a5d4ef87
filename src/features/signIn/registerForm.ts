/** A social sign-in takes the referral code from the open form of this name. */
export const REGISTER_FORM = 'register';
