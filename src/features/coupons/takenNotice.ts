import type { Redeem } from '#/api/records/redeem';
import type { AppNotice } from '#/core/appNotification/appNotificationSlice';
import messages, { formatMessage } from '#/i18n/messages';

/** Leads to a coupon that the user has taken. */
export const takenNotice = ({ id }: Redeem): AppNotice => ({
  message: formatMessage(messages.app.coupon.activate.notice),
  link: `redeemed-coupon?id=${id}`,
  icon: 'check',
  type: 'success',
});
