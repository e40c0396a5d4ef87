import Intercom, { IntercomContent, Space, Visibility } from '@intercom/intercom-react-native';
import type { Chat } from './types';

export type * from './types';

/** The maker's package, once the service is on. */
let messenger: typeof Intercom | undefined;

const done = async (call: Promise<unknown> | undefined): Promise<void> => void (await call);

export const chat: Chat = {
  async start({ apiKey, appId }) {
    if (!apiKey) return;
    messenger = Intercom;
    await messenger.initialize(apiKey, appId);
  },
  loginUserWithUserAttributes: (user) => done(messenger?.loginUserWithUserAttributes(user)),
  loginUnidentifiedUser: () => done(messenger?.loginUnidentifiedUser()),
  setUserHash: (hash) => done(messenger?.setUserHash(hash)),
  updateUser: (user) => done(messenger?.updateUser(user)),
  logout: () => done(messenger?.logout()),
  showInAppMessages: () => done(messenger?.setInAppMessageVisibility(Visibility.VISIBLE)),
  presentArticle: (id) => done(messenger?.presentContent(IntercomContent.articleWithArticleId(id))),
  presentCarousel: (id) => done(messenger?.presentContent(IntercomContent.carouselWithCarouselId(id))),
  presentHelpCenter: () => done(messenger?.presentSpace(Space.helpCenter)),
  presentMessageComposer: (initialText) => done(messenger?.presentMessageComposer(initialText)),
  logEvent: (event, metadata) => done(messenger?.logEvent(event, metadata)),
  sendPushToken: (token) => done(messenger?.sendTokenToIntercom(token)),
};
