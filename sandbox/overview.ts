import { helpArticles } from './seed/helpArticles';
import { towns } from './seed/towns';
import { demoUser } from './seed/users';
import type { SandboxState } from './state';

/** Something to hold before the phone's camera: the address of its picture, of its code, or both. */
export type Showable = { name: string; picture?: string; code?: string };

const titleOf = (key: string) =>
  key
    .replace(/^INTERCOM_(ARTICLE_)?|_ID$/g, '')
    .replaceAll('_', ' ')
    .replace(/(?<=.).+/, (rest) => rest.toLowerCase());

/** What the page shows beside the app. A feature's section adds its line here. */
export const overviewOf = (state: SandboxState, appUrl?: string) => ({
  appUrl,
  logins: [demoUser].map(({ fullname, email, password }) => ({ name: fullname, email, password })),
  packages: state.packages
    .filter(({ code }) => /^\d+$/.test(code))
    .map(({ code, name, image }): Showable => ({ name, picture: image, code: `/sandbox/barcodes/${code}` })),
  towns: towns.map(({ name, centre }) => ({ name, centre })),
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
