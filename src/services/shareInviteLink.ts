import { share } from '#/core/links/share';
import { AnalyticsService } from './analytics/AnalyticsService';
import type { AnalyticsEvent } from './analytics/events';

const BY_LINK = { type: 'link' };

/** Opens the share sheet with an invitation, and reports that it was opened and whether it was sent. */
export async function shareInviteLink(message: string, events: { opened: AnalyticsEvent; shared: AnalyticsEvent }) {
  void AnalyticsService.sendEvent(events.opened, BY_LINK);
  const { success } = await share({ message });
  if (success) void AnalyticsService.sendEvent(events.shared, BY_LINK);
}
