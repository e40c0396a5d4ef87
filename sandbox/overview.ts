import { waitingPhotos } from './challenges';
import { challenges, picture } from './seed/challenges';
import { isStillValid, pathOf } from './invitations';
import { grants, marketFor } from './markets';
import { creatorDocument } from './members';
import { statusOf } from './receipts';
import { linkTo } from './seed/gifts';
import { helpArticles } from './seed/helpArticles';
import { stationKinds } from './seed/stationKinds';
import { towns } from './seed/towns';
import { demoUser, euroUser, friendUser, veteranUser } from './seed/users';
import type { SandboxState } from './state';

/** Something to hold before the phone's camera: the address of its picture, of its code, or both. */
export type Showable = { name: string; picture?: string; code?: string };

const titleOf = (key: string) =>
  key
    .replace(/^INTERCOM_(ARTICLE_)?|_ID$/g, '')
    .replaceAll('_', ' ')
    .replace(/(?<=.).+/, (rest) => rest.toLowerCase())
    .replace(/co2/i, 'CO₂');

/** What the page shows beside the app. A feature's section adds its line here. */
export const overviewOf = (state: SandboxState, appUrl?: string) => ({
  appUrl,
  logins: [demoUser, friendUser].map(({ fullname, email, password }) => ({ name: fullname, email, password })),
  referral: { code: demoUser.invite_code, link: demoUser.invite_deep_link },
  packages: state.packages
    .filter(({ code }) => /^\d+$/.test(code))
    .map(({ code, name, image }): Showable => ({ name, picture: image, code: `/sandbox/barcodes/${code}` })),
  money: {
    countries: state.countries
      .filter(({ countryCode }) => grants(marketFor(state, countryCode), 'SHOW_REDEEM_MONEY'))
      .map(({ name }) => name),
    recipient: friendUser.email,
    euro: { email: euroUser.email, password: euroUser.password },
  },
  veteran: { email: veteranUser.email, password: veteranUser.password },
  towns: towns.map(({ name, centre }) => ({ name, centre })),
  invitations: state.invitations.flatMap((invitation) => {
    const shared = [...state.households, ...state.shoppingLists].find(({ id }) => id === invitation.targetId);
    if (!shared) return [];
    const from = creatorDocument(state, shared).fullname;
    return { name: shared.name, from, path: pathOf(invitation), isExpired: !isStillValid(invitation) };
  }),
  storeLinks: [
    { name: 'A coupon', link: 'gettobrin://coupon?id=bun' },
    ...state.gifts.map((gift) => ({ name: gift.name, link: linkTo(gift) })),
  ],
  stationPhotos: stationKinds.map(({ _id, data }): Showable => ({
    name: data.name,
    picture: `/pictures/photo-${_id}.png`,
  })),
  classifierMode: state.stationClassifier.mode,
  ownStations: state.stations
    .filter(({ meta }) => meta.owner)
    .map(({ _id, data: { name, status } }) => ({ id: _id, name, status })),
  readerMode: state.receiptReader.mode,
  waitingReceipts: state.receipts.filter((receipt) => statusOf(receipt) === 'PENDING'),
  packageFacts: [...state.packageFacts],
  latestNews: state.news[0]?.data.title,
  surveyAnswers: state.surveyAnswers,
  challengeCodes: challenges.flatMap(({ name, art, triggerCode }): Showable[] =>
    triggerCode ? [{ name, picture: picture(art).source, code: `/sandbox/barcodes/${triggerCode}` }] : [],
  ),
  lotteries: state.lotteries.filter(({ tickets }) => !tickets).map(({ id, name, stage }) => ({ id, name, stage })),
  waitingPhotos: waitingPhotos(state).length,
  messages: state.messages,
  pushes: state.pushes,
  /** Titles by id. */
  articles: Object.fromEntries<string>([
    ...helpArticles.map(({ article_id, article_key }) => [article_id, titleOf(article_key)] as const),
    ...state.guides.map(({ article_id, name }) => [article_id, name] as const),
  ]),
  disturbances: state.disturbances,
});

export type Overview = ReturnType<typeof overviewOf>;
