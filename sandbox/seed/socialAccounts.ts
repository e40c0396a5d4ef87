/** Accounts at the outside sign-in services, by the token with which the app proves one. */
export type SocialAccount = {
  method: 'google' | 'facebook' | 'apple';
  token: string;
  email: string;
  fullname: string;
  /** Apple tells name and address at the first authorisation only. */
  wasAuthorized?: boolean;
};

const demo = { email: 'demo@example.com', fullname: 'Demo Recycler' };

export const socialAccounts: SocialAccount[] = [
  { method: 'google', token: 'google-demo', ...demo },
  { method: 'google', token: 'google-new', email: 'google.new@example.com', fullname: 'Google Newcomer' },
  { method: 'facebook', token: 'facebook-demo', ...demo },
  { method: 'facebook', token: 'facebook-new', email: 'facebook.new@example.com', fullname: 'Facebook Newcomer' },
  { method: 'facebook', token: 'facebook-without-email', email: '', fullname: 'Facebook Hermit' },
  { method: 'apple', token: 'apple-demo', ...demo, wasAuthorized: true },
  {
    method: 'apple',
    token: 'apple-new',
    email: 'apple.new@example.com',
    fullname: 'Apple Newcomer',
    wasAuthorized: true,
  },
  { method: 'apple', token: 'apple-first', email: 'apple.first@example.com', fullname: 'Apple Firsttimer' },
];
