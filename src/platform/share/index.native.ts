import { Platform } from 'react-native';
import NativeShare from 'react-native-share';
import { appState } from '../appState';
import type { Share, ShareContent, ShareOutcome } from './types';

export type * from './types';

async function open(content: ShareContent): Promise<ShareOutcome> {
  // Android's other cache lies outside the folders from which the package may hand out a file.
  const { success, message } = await NativeShare.open({ ...content, failOnCancel: false, useInternalStorage: true });
  return { isShared: success, activity: success ? message : undefined };
}

/** Android tells a cancel or nothing, whatever has been shared. But its sheet puts the app in the background. */
const sheetOpens = () =>
  new Promise<ShareOutcome>((resolve) => {
    const end = appState.subscribe(() => {
      end();
      resolve({ isShared: true });
    });
  });

export const share: Share = (content) =>
  Platform.OS === 'android' ? Promise.race([sheetOpens(), open(content)]) : open(content);
