import type { ClassifierMood } from './classifierMoods';
import type { Disturbance } from './disturbances';
import type { Scan } from './scan';
import { bankAccounts, type AccountOrder } from './seed/banks';
import { brands } from './seed/brands';
import { campaign, charities } from './seed/charities';
import { countries } from './seed/countries';
import { coupons, redeems } from './seed/coupons';
import { gifts } from './seed/gifts';
import { guides } from './seed/guides';
import { history } from './seed/history';
import { households } from './seed/households';
import { invitations } from './seed/invitations';
import { markets } from './seed/markets';
import { packages } from './seed/packages';
import { exchangeRates } from './seed/rates';
import { shoppingLists } from './seed/shoppingLists';
import { socialAccounts } from './seed/socialAccounts';
import { stations } from './seed/stations';
import { users } from './seed/users';

const DAY = 24 * 60 * 60 * 1000;

/** A code that the real service would send by e-mail or SMS. */
export type Message = { to: string; purpose: string; code: string; link?: string; sentAt: string; isExpired?: boolean };

export type Push = { title: string; text: string; link?: string; sentAt: string };

export type Picture = { type: string; bytes: Buffer };

/** All that the service remembers. It starts from the seed data; later features add their own lines. */
export const createState = () => ({
  ...structuredClone({ brands, countries, guides, history, markets, packages, socialAccounts, stations, users }),
  ...structuredClone({ coupons, gifts, redeems }),
  ...structuredClone({ households, invitations, shoppingLists }),
  ...structuredClone({ campaign, charities, exchangeRates }),
  /** The accounts that money is paid out to. A withdrawal reads these four fields. */
  bankAccounts: structuredClone(bankAccounts),
  lastAccountId: Math.max(...bankAccounts.map(({ id }) => id)),
  accountOrders: [] as AccountOrder[],
  /** The answers to booked payments, by payer, `Idempotency-Key` and what was asked for. */
  paymentAnswers: new Map<string, object>(),
  /** The packages in all bags, oldest first. */
  scans: [] as Scan[],
  /** Uploads by name. */
  pictures: new Map<string, Picture>(),
  /** Their ids are never given out again. */
  deletedAccounts: [] as { id: number; reasons: string[]; description?: string }[],
  messages: [] as Message[],
  pushes: [] as Push[],
  stationClassifier: { mood: 'Approves' as ClassifierMood, lastKind: 'private_bin' },
  disturbances: [] as Disturbance[],
  tokens: {
    /** How long a new token lives, in milliseconds. */
    life: 30 * DAY,
    /** Tokens issued up to these times are expired, or refused for good. */
    expiredUntil: 0,
    refusedUntil: 0,
    signedOut: new Set<string>(),
  },
});

export type SandboxState = ReturnType<typeof createState>;
