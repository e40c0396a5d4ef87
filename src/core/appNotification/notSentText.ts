import messages, { formatMessage } from '#/i18n/messages';

export const notSentText = () => formatMessage(messages.app.receiptForm.EDIT.notifications.imageUpdateFail);
