import { linkOpener } from '../linkOpener';
import { showNotice } from '../shared/showNotice';
import { standIn } from '../shared/standIn';
import { mailLink } from './mailLink';
import type { MailComposer } from './types';

export type * from './types';

const { record } = standIn('mailComposer');

export const mailComposer: MailComposer = {
  async compose(mail) {
    await linkOpener.open(mailLink(mail));
    return true;
  },
  async openInbox() {
    void record('openInbox')();
    showNotice('A phone opens its mail app here. The sandbox’s page shows the e-mail under “The world outside”.');
  },
};
