import { linkOpener } from '../linkOpener';
import type { MailComposer } from './types';

export type * from './types';

export const mailComposer: MailComposer = {
  async compose({ to, subject = '', body = '' }) {
    const fields = `subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(body)}`;
    await linkOpener.open(`mailto:${encodeURIComponent(to).replace('%40', '@')}?${fields}`);
    return true;
  },
};
