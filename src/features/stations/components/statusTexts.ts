import { STATION_STATUSES } from '#/core/constants';
import messages, { type TextDescriptor } from '#/i18n/messages';

/** What keeps a station from being open. */
export const STATUS_TEXTS: Record<string, TextDescriptor | undefined> = {
  [STATION_STATUSES.PENDING]: messages.app.scanner.onReviewReminder.text,
  [STATION_STATUSES.PENDING_CUSTOMER]: messages.app.stationDetails.status.pending_customer,
};
