import type { Chat, ChatEvents } from './types';
import { showOutgoing } from '../shared/showOutgoing';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('chat');
export { recorded as recordedChat };

export const IntercomEvents: ChatEvents = {
  IntercomUnreadCountDidChange: 'unreadCountDidChange',
  IntercomWindowDidHide: 'windowDidHide',
  IntercomWindowDidShow: 'windowDidShow',
  IntercomHelpCenterWindowDidShow: 'windowDidShow',
  IntercomHelpCenterWindowDidHide: 'windowDidHide',
};

const present =
  (call: string, what: string) =>
  (...args: (string | undefined)[]) => {
    showOutgoing(
      { kind: 'chat', text: [`Opened ${what}`, ...args].filter(Boolean).join(': ') },
      `A phone opens ${what} here.`,
    );
    return record(call)(...args);
  };

export const chat: Chat = {
  start: record('start'),
  loginUserWithUserAttributes: record('loginUserWithUserAttributes'),
  loginUnidentifiedUser: record('loginUnidentifiedUser'),
  setUserHash: record('setUserHash'),
  updateUser: record('updateUser'),
  logout: record('logout'),
  showInAppMessages: record('showInAppMessages'),
  presentArticle(id) {
    showOutgoing({ kind: 'article', id }, `A phone opens help article ${id} here.`);
    return record('presentArticle')(id);
  },
  presentCarousel: present('presentCarousel', 'a tour'),
  presentHelpCenter: present('presentHelpCenter', 'the help centre'),
  presentMessageComposer: present('presentMessageComposer', 'the support chat'),
  logEvent: record('logEvent'),
  sendPushToken: record('sendPushToken'),
};
