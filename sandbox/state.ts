import type { ClassifierMode } from './classifierModes';
import { DAY } from './days';
import type { Disturbance } from './disturbances';
import type { Work } from './doOnce';
import type { Player } from './players';
import type { ReaderMode } from './receiptChoices';
import type { PackageFacts, Scan } from './scan';
import { bankAccounts, type AccountOrder } from './seed/banks';
import { brands } from './seed/brands';
import { campaign, charities } from './seed/charities';
import type { ChallengePhoto } from './seed/challenges';
import { lotteries } from './seed/lotteries';
import { countries } from './seed/countries';
import { coupons, redeems } from './seed/coupons';
import { gifts } from './seed/gifts';
import { guides } from './seed/guides';
import { history } from './seed/history';
import { households } from './seed/households';
import { invitations } from './seed/invitations';
import { markets } from './seed/markets';
import { news } from './seed/news';
import { packages } from './seed/packages';
import { exchangeRates } from './seed/rates';
import { receipts } from './seed/receipts';
import { shoppingLists } from './seed/shoppingLists';
import { socialAccounts } from './seed/socialAccounts';
import { stations } from './seed/stations';
import { users } from './seed/users';
import type { ServiceMode } from './serviceModes';

/** A code that the real service would send by e-mail or SMS. */
export type Message = {
  to: string;
  purpose: string;
  code: string;
  link?: string;
  sentAt: string;
  wrongTries: number;
  isExpired?: boolean;
};

export type Push = { title: string; text: string; link?: string; sentAt: string };

export type Picture = { type: string; bytes: Buffer };

/** All that the service remembers. It starts from the seed data; later features add their own lines. */
export const createState = () => ({
  ...structuredClone({ brands, countries, guides, history, markets, packages, socialAccounts, stations, users }),
  ...structuredClone({ coupons, gifts, receipts, redeems }),
  ...structuredClone({ households, invitations, shoppingLists }),
  ...structuredClone({ campaign, charities, exchangeRates }),
  /** The accounts that money is paid out to. A withdrawal reads these four fields. */
  bankAccounts: structuredClone(bankAccounts),
  lastAccountId: Math.max(...bankAccounts.map(({ id }) => id)),
  accountOrders: [] as AccountOrder[],
  /** What is done once only, by user and `Idempotency-Key`. */
  workByKey: new Map<string, Work>(),
  /** The packages in all bags, oldest first. */
  scans: [] as Scan[],
  /** By the package's code. */
  packageFacts: new Map<string, PackageFacts>(),
  /** What users have reported, by its id. */
  problems: new Map<string, { _id: string; data: object }>(),
  news: structuredClone(news),
  surveyAnswers: [] as { owner: number; newsId: string; answers: Record<string, unknown>[] }[],
  lotteries: structuredClone(lotteries),
  challengePhotos: [] as ChallengePhoto[],
  /** The challenges that users like or hide. */
  challengeMarks: new Set<string>(),
  /** By user, from their first look at missions or streaks. */
  players: new Map<number, Player>(),
  /** Uploads by name. */
  pictures: new Map<string, Picture>(),
  /** Their ids are never given out again. */
  deletedAccounts: [] as { id: number; reasons: string[]; description?: string }[],
  messages: [] as Message[],
  pushes: [] as Push[],
  stationClassifier: { mode: 'Approves' as ClassifierMode, lastKind: 'private_bin' },
  receiptReader: { mode: 'Reads' as ReaderMode },
  disturbances: [] as Disturbance[],
  serviceMode: 'perfect' as ServiceMode,
  /** While tokens expire: the one that was refused, by what it had asked for. */
  refusedTokens: new Map<string, string>(),
  /** In foreign style: what the numbers stand for that it has for ids. */
  foreignIds: [] as string[],
  tokens: {
    /** How long a new token lives, in milliseconds. */
    life: 30 * DAY,
    /** Tokens issued up to these times are expired, or refused for good. */
    expiredUntil: 0,
    refusedUntil: 0,
    signedOut: new Set<string>(),
    /** By a service that ends a token with its renewal. */
    renewed: new Set<string>(),
  },
});

export type SandboxState = ReturnType<typeof createState>;
