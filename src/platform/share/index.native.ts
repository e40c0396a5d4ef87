import NativeShare from 'react-native-share';
import type { Share } from './types';

export type * from './types';

export const share: Share = async (content) => {
  const { success, message } = await NativeShare.open({ ...content, failOnCancel: false });
  return { isShared: success, activity: success ? message : undefined };
};
