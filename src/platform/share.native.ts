import NativeShare from 'react-native-share';
import type { Share } from './share.types';

export type * from './share.types';

export const share: Share = async (content) => {
  const { success, message } = await NativeShare.open({ ...content, failOnCancel: false });
  return { isShared: success, activity: success ? message : undefined };
};
