import NativeShare from 'react-native-share';
import type { Share } from './types';

export type * from './types';

export const share: Share = async (content) => {
  // Android's other cache lies outside the folders from which the package may hand out a file.
  const { success, message } = await NativeShare.open({ ...content, failOnCancel: false, useInternalStorage: true });
  return { isShared: success, activity: success ? message : undefined };
};
