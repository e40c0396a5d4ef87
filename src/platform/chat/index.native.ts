import Intercom, { IntercomContent, Space, Visibility } from '@intercom/intercom-react-native';
import type { Chat } from './types';

export { IntercomEvents } from '@intercom/intercom-react-native';
export type * from './types';

/** Whether the maker's package has started. It refuses a key of the wrong form, and takes no call before its start. */
let isOn = Promise.resolve(false);

async function whenOn(call: () => Promise<unknown>): Promise<void> {
  if (await isOn) await call();
}

/** To whom it doesn't know, it shows an error in place of what was asked for. */
async function present(show: () => Promise<unknown>) {
  if (!(await isOn)) return false;
  if (!(await Intercom.isUserLoggedIn())) await Intercom.loginUnidentifiedUser().catch(() => undefined);
  await show();
}

export const chat: Chat = {
  async start({ apiKey, appId }) {
    if (!apiKey) return;
    const starting = Intercom.initialize(apiKey, appId);
    isOn = starting.then(
      () => true,
      () => false,
    );
    await starting;
  },
  loginUserWithUserAttributes: (user) => whenOn(() => Intercom.loginUserWithUserAttributes(user)),
  loginUnidentifiedUser: () => whenOn(() => Intercom.loginUnidentifiedUser()),
  setUserHash: (hash) => whenOn(() => Intercom.setUserHash(hash)),
  updateUser: (user) => whenOn(() => Intercom.updateUser(user)),
  logout: () => whenOn(() => Intercom.logout()),
  showInAppMessages: () => whenOn(() => Intercom.setInAppMessageVisibility(Visibility.VISIBLE)),
  presentArticle: (id) => present(() => Intercom.presentContent(IntercomContent.articleWithArticleId(id))),
  presentCarousel: (id) => present(() => Intercom.presentContent(IntercomContent.carouselWithCarouselId(id))),
  presentHelpCenter: () => present(() => Intercom.presentSpace(Space.helpCenter)),
  presentMessageComposer: (initialText) => present(() => Intercom.presentMessageComposer(initialText)),
  logEvent: (event, metadata) => whenOn(() => Intercom.logEvent(event, metadata)),
  sendPushToken: (token) => whenOn(() => Intercom.sendTokenToIntercom(token)),
};
