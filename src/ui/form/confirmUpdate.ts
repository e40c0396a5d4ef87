import messages, { formatMessage } from '#/i18n/messages';
import { askUser } from '../askUser';

const { commons, form } = messages.app;

/** The question before a setting is saved. */
export const confirmUpdate = () =>
  askUser('', formatMessage(form.update.confirm), [
    { text: formatMessage(commons.navigation.yes) },
    { text: formatMessage(commons.navigation.cancel), style: 'cancel' },
  ]);
