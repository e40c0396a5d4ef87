import { AppConfig } from '#/core/config/AppConfig';
import messages, { formatMessage } from '#/i18n/messages';
import { alert } from '#/platform/alert';
import { chat, IntercomEvents, type ChatUser } from '#/platform/chat';
import { debugLogger } from '../analytics/debugLogger';
import { ARTICLE_KEYS } from './articleKeys';
import { createUserHash } from './createUserHash';

chat.start({ apiKey: AppConfig.INTERCOM_API_KEY, appId: AppConfig.INTERCOM_APP_ID }).catch(debugLogger.error);

const CUSTOM_ATTRIBUTES = [
  'country',
  'featureFlags',
  'deviceUID',
  'appVersion',
  'app_version',
  'carrier',
  'device_brand',
  'device_id',
  'device_model',
  'emailNotificationsEnabled',
  'emailVerified',
  'firstInstallTime',
  'freeCapacity',
  'gender',
  'isEmulator',
  'isLocationEnabled',
  'lastUpdateTime',
  'phoneVerified',
  'platform',
  'platform_version',
  'pushNotificationsEnabled',
  'system',
  'totalCapacity',
  'totalMemory',
  'usedMemory',
];

type ArticleList = { article_key: string; article_id: string | number }[];

type Registration = {
  email?: string;
  fullname?: string;
  phone?: string;
  lang?: string;
  attributes?: Record<string, unknown>;
};

const state = {
  instance: chat,
  /** While off, everything but `logout` does nothing and yields false. */
  intercomInit: true,
  get IntercomEvents() {
    return IntercomEvents;
  },
  IntercomArticles: {} as Record<string, string | number | undefined>,
};

const whenOn =
  <Args extends unknown[], Result>(operation: (...args: Args) => Result) =>
  (...args: Args) =>
    state.intercomInit && operation(...args);

/** For what the user presses. A build without the chat's key says so. */
const presenter = <Args extends unknown[]>(present: (...args: Args) => Promise<void | false>) =>
  whenOn(async (...args: Args) => {
    const ok = { text: formatMessage(messages.app.commons.navigation.ok) };
    if ((await present(...args)) === false) alert(formatMessage(messages.app.chat.isOff), undefined, [ok]);
  });

const customAttributes = (attributes: Record<string, unknown> = {}) =>
  Object.fromEntries(
    CUSTOM_ATTRIBUTES.map((name) => [name, attributes[name]]).filter(([, value]) => (value ?? null) !== null),
  );

/** Each new user and each logout begins another. */
let session = 0;

async function registerUser(userId: string, options?: Registration) {
  const own = ++session;
  const { email, fullname, phone, lang = 'en', attributes } = options ?? {};
  const languageOverride = lang === 'no' ? 'nb' : lang;
  const profile = { email, userId, name: fullname, phone, languageOverride };
  try {
    const hash = await createUserHash(userId);
    const steps = [
      // It signs the login, so it goes first.
      () => hash && chat.setUserHash(hash),
      () => chat.loginUserWithUserAttributes({ userId, email, languageOverride }).catch(() => undefined),
      () => chat.showInAppMessages(),
      () => options && chat.updateUser({ ...profile, customAttributes: customAttributes(attributes) }),
    ];
    // What is left when the user has gone would reach the next one's chat.
    for (const step of steps) if (own === session) await step();
  } catch {
    // The app works without a chat.
  }
}

const updateUser = whenOn((user: ChatUser) => chat.updateUser(user).catch(() => undefined));

const openArticle = presenter((id: string | number) => chat.presentArticle(String(id)));

const displayHelpCenter = presenter(() => chat.presentHelpCenter());

/** A market without the article has others in its help centre. */
const opener = (key: string) => () => {
  const id = state.IntercomArticles[key];
  return id ? openArticle(id) : displayHelpCenter();
};

const openers = Object.fromEntries(Object.entries(ARTICLE_KEYS).map(([name, key]) => [name, opener(key)])) as Record<
  keyof typeof ARTICLE_KEYS,
  ReturnType<typeof opener>
>;

/** The customer chat and its help articles. */
export const IntercomService = Object.assign(state, openers, {
  setArticles(list?: ArticleList | null) {
    state.IntercomArticles = Object.fromEntries((list ?? []).map((entry) => [entry.article_key, entry.article_id]));
  },
  openArticle,
  openCarousel: whenOn((id: string | number) => chat.presentCarousel(String(id))),
  displayHelpCenter,
  displayMessageComposer: presenter((initialText?: string) => chat.presentMessageComposer(initialText ?? '')),
  displayMessenger: presenter(() => chat.presentMessageComposer()),

  registerUser: whenOn(registerUser),
  registerAnonymousUser: whenOn(() => chat.loginUnidentifiedUser()),
  updateUser,
  updateUserCustomAttributes: (userId: number | string, attributes: Record<string, unknown>) =>
    updateUser({ userId: String(userId), customAttributes: attributes }),
  logEvent: whenOn((name: string, metadata?: Record<string, unknown>) => chat.logEvent(name, metadata)),
  sendTokenToIntercom: whenOn((token: string) => chat.sendPushToken(token)),
  logout() {
    session++;
    return chat.logout();
  },
});
