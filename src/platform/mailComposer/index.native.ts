import { startActivityAsync } from 'expo-intent-launcher';
import { composeAsync, getClients, isAvailableAsync } from 'expo-mail-composer';
import { Linking, Platform } from 'react-native';
import { linkOpener } from '../linkOpener';
import { mailLink } from './mailLink';
import type { MailComposer } from './types';

export type * from './types';

const FLAG_ACTIVITY_NEW_TASK = 0x10000000;
const APPLE_MAIL = 'message://';

/** Android knows the user's mail app, or asks. In a task of its own, it stays out of this app's history. */
const openOnAndroid = () =>
  startActivityAsync('android.intent.action.MAIN', {
    category: 'android.intent.category.APP_EMAIL',
    flags: FLAG_ACTIVITY_NEW_TASK,
  });

/** iOS doesn't tell which one is in use. Who has installed another than Apple's most likely reads their mail there. */
const openOnIos = () => Linking.openURL(getClients().find(({ url }) => url !== APPLE_MAIL)?.url ?? APPLE_MAIL);

export const mailComposer: MailComposer = {
  async compose(mail) {
    const { to, subject, body } = mail;
    // Apple's form needs an account in Apple's app. Other apps take a link, and not all on Android take anything else.
    const hasForm = Platform.OS === 'ios' && (await isAvailableAsync());
    if (hasForm) await composeAsync({ recipients: [to], subject, body });
    else await linkOpener.open(mailLink(mail));
    return true;
  },
  async openInbox() {
    await (Platform.OS === 'ios' ? openOnIos() : openOnAndroid()).catch(() => undefined);
  },
};
