import { useDispatch } from 'react-redux';
import { selectIsShowCash } from '#/core/appInfo/accessLevels';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { share } from '#/core/links/share';
import { useSelect } from '#/core/store/useSelect';
import { selectId, selectInviteCode } from '#/core/user/userSelectors';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AppsFlyerService } from '#/services/attribution/AppsFlyerService';

const texts = messages.app.inviteFriends.share;

/** The user's personal link, and the way to pass it on. */
export function useInvitation(campaignActive: boolean) {
  const dispatch = useDispatch();
  const text = useText();
  const userId = useSelect(selectId) ?? undefined;
  const inviteCode = useSelect(selectInviteCode) ?? undefined;
  const invitation = useSelect(selectIsShowCash) ? texts.message : texts.messageWithoutMoney;

  const tell = (message: TextDescriptor) =>
    void dispatch(AppNotificationActions.addNotification({ message: text(message) }));

  /** Nothing when it can't be made, and the user is told. */
  async function makeLink() {
    if (!inviteCode) return tell(messages.app.inviteFriends.noCode);
    try {
      return await AppsFlyerService.generateInviteLink({ userId, inviteCode });
    } catch {
      return tell(messages.app.form.error.unknown);
    }
  }

  async function shareLink(link: string | undefined, type: 'Link' | 'QR') {
    if (!link) return;
    const message = text(invitation, { code: inviteCode, link });
    const { success, method } = await share({ title: text(texts.title), message });
    if (!success) return;
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.DASHBOARD_INVITE_SENDED, { type, method, campaignActive });
  }

  return { makeLink, shareLink };
}
