import messages, { type FormatText } from '#/i18n/messages';

/** For a user who is elsewhere by now. Leads to where the payment can be seen. */
export const paidNotice = (text: FormatText) => ({
  message: text(messages.app.transactions.paid),
  icon: 'check',
  type: 'success',
  link: 'history',
});
