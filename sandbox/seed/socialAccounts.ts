/** Accounts at the outside sign-in services, by the token with which the app proves one. */
export type SocialAccount = { method: 'google' | 'facebook' | 'apple'; token: string; email: string; fullname: string };

export const socialAccounts: SocialAccount[] = [
  { method: 'google', token: 'google-demo', email: 'demo@example.com', fullname: 'Demo Recycler' },
  { method: 'google', token: 'google-new', email: 'google.new@example.com', fullname: 'Google Newcomer' },
  { method: 'facebook', token: 'facebook-new', email: 'facebook.new@example.com', fullname: 'Facebook Newcomer' },
  { method: 'facebook', token: 'facebook-without-email', email: '', fullname: 'Facebook Hermit' },
  { method: 'apple', token: 'apple-new', email: 'apple.new@example.com', fullname: 'Apple Newcomer' },
];
