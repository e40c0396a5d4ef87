import { composeAsync, isAvailableAsync } from 'expo-mail-composer';
import type { MailComposer } from './types';

export type * from './types';

export const mailComposer: MailComposer = {
  async compose({ to, subject, body }) {
    if (!(await isAvailableAsync())) return false;
    await composeAsync({ recipients: [to], subject, body });
    return true;
  },
};
