import { dayjs, type DateInput } from '#/core/dates/dayjs';
import messages, { type FormatText } from '#/i18n/messages';

export const getValidUntil = (date: DateInput, text: FormatText) =>
  `${text(messages.app.commons.terms.ends)} ${dayjs(date).format('YYYY-MM-DD')}`;
