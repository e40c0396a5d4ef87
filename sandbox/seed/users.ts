export type User = {
  id: number;
  email: string;
  password: string;
  username: string;
  first_name: string;
  last_name: string;
  fullname: string;
  phone: string;
  gender: string;
  date_of_birth: string | null;
  currency: string;
  lang: string;
  created: string;
  invite_code: string;
  invite_deep_link: string;
  email_verified: boolean;
  email_verify_in_progress: boolean;
  phone_verified: boolean;
  img: { source: string } | null;
  preferences: {
    enable_push: boolean;
    enable_email: boolean;
    preferred_station: string;
    recycling_habit: string;
    hideGetStarted: boolean | null;
  };
  push_notification_token: string;
  /** What the phone tells of itself, with the dates on which the user accepted the terms. */
  app_data: Record<string, unknown>;
};

type Given = Pick<User, 'id' | 'email' | 'password'> & Partial<User>;

export function newUser(given: Given): User {
  const invite_code = `BAG${given.id}`;
  return {
    username: given.email.split('@')[0]!,
    first_name: '',
    last_name: '',
    fullname: '',
    phone: '',
    gender: 'undetermined',
    date_of_birth: null,
    currency: 'SEK',
    lang: 'en',
    created: new Date().toISOString(),
    invite_code,
    invite_deep_link: `gettobrin://referral?code=${invite_code}`,
    email_verified: false,
    email_verify_in_progress: false,
    phone_verified: false,
    img: null,
    preferences: {
      enable_push: false,
      enable_email: false,
      preferred_station: '',
      recycling_habit: '',
      hideGetStarted: null,
    },
    push_notification_token: '',
    app_data: {},
    ...given,
  };
}

const acceptedTerms = {
  user_terms: true,
  date_approve_term_of_user: '2026-02-01T09:00:00.000Z',
  date_approve_privacy_policy: '2026-02-01T09:00:00.000Z',
};

/** The account for a first look, with some history behind it. */
export const demoUser = newUser({
  id: 1001,
  email: 'demo@example.com',
  password: 'recycle1',
  first_name: 'Demo',
  last_name: 'Recycler',
  fullname: 'Demo Recycler',
  phone: '+46701740605',
  phone_verified: true,
  email_verified: true,
  date_of_birth: '1990-05-17T12:00:00',
  created: '2025-03-08T10:00:00.000Z',
  app_data: acceptedTerms,
});

/** Somebody to share a bag with or to send coins to. */
export const friendUser = newUser({
  id: 1002,
  email: 'friend@example.com',
  password: 'recycle2',
  first_name: 'Friendly',
  last_name: 'Neighbour',
  fullname: 'Friendly Neighbour',
  created: '2025-11-20T10:00:00.000Z',
  app_data: acceptedTerms,
});

/** Somebody whose money is not the service's base currency. */
export const euroUser = newUser({
  id: 1090,
  email: 'euro@example.com',
  password: 'recycle3',
  first_name: 'Euro',
  last_name: 'Saver',
  fullname: 'Euro Saver',
  currency: 'EUR',
  phone: '+358401234567',
  phone_verified: true,
  email_verified: true,
  created: '2025-06-02T10:00:00.000Z',
  app_data: acceptedTerms,
});

/** Somebody with years of history, in which every kind of entry stands. */
export const veteranUser = newUser({
  id: 1080,
  email: 'veteran@example.com',
  password: 'recycle4',
  first_name: 'Seasoned',
  last_name: 'Sorter',
  fullname: 'Seasoned Sorter',
  phone: '+46701740680',
  phone_verified: true,
  email_verified: true,
  created: '2024-04-22T10:00:00.000Z',
  app_data: acceptedTerms,
});

/** Somebody who has scanned nothing yet. */
export const newcomerUser = newUser({
  id: 1060,
  email: 'newcomer@example.com',
  password: 'recycle5',
  first_name: 'Fresh',
  last_name: 'Starter',
  fullname: 'Fresh Starter',
  app_data: acceptedTerms,
});

/** Somebody who has never dropped a bag off. The page fills theirs. */
export const collectorUser = newUser({
  id: 1061,
  email: 'collector@example.com',
  password: 'recycle6',
  first_name: 'Keen',
  last_name: 'Collector',
  fullname: 'Keen Collector',
  app_data: acceptedTerms,
});

export const users = [demoUser, friendUser, veteranUser, euroUser, newcomerUser, collectorUser];
