import type { Chat } from './types';
import { standIn } from '../shared/standIn';

export type * from './types';

const { recorded, record } = standIn('chat');
export { recorded as recordedChat };

export const chat: Chat = {
  start: record('start'),
  loginUserWithUserAttributes: record('loginUserWithUserAttributes'),
  loginUnidentifiedUser: record('loginUnidentifiedUser'),
  setUserHash: record('setUserHash'),
  updateUser: record('updateUser'),
  logout: record('logout'),
  showInAppMessages: record('showInAppMessages'),
  presentArticle: record('presentArticle'),
  presentCarousel: record('presentCarousel'),
  presentHelpCenter: record('presentHelpCenter'),
  presentMessageComposer: record('presentMessageComposer'),
  logEvent: record('logEvent'),
  sendPushToken: record('sendPushToken'),
};
