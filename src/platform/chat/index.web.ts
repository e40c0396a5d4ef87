import type { Chat, ChatEvents } from './types';
import { showOutgoing } from '../shared/showOutgoing';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record, recordAll } = standIn('chat');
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
  ...recordAll('start', 'loginUserWithUserAttributes', 'loginUnidentifiedUser', 'setUserHash', 'updateUser', 'logout'),
  ...recordAll('showInAppMessages', 'logEvent', 'sendPushToken'),
  presentArticle(id) {
    showOutgoing({ kind: 'article', id }, `A phone opens help article ${id} here.`);
    return record('presentArticle')(id);
  },
  presentCarousel: present('presentCarousel', 'a tour'),
  presentHelpCenter: present('presentHelpCenter', 'the help centre'),
  presentMessageComposer: present('presentMessageComposer', 'the support chat'),
};
