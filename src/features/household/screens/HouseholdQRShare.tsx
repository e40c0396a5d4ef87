import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { shareInviteLink } from '#/services/shareInviteLink';
import { QR } from '../components/QR';

const { invite, recyclingBag } = messages.app.household;

/** Invites others into the selected bag. */
export function HouseholdQRShare() {
  const text = useText();
  const { id } = useSelect(selectSelectedRecyclingBag);
  const shareViaLink = (inviteDeepLink: string) =>
    shareInviteLink(text(invite.recycleWithMe, { inviteDeepLink }), {
      opened: ANALYTICS_EVENTS.HOUSEHOLD_INVITE_CLICK_CTA,
      shared: ANALYTICS_EVENTS.HOUSEHOLD_INVITE_SHARED,
    });
  return (
    <QR
      id={id}
      title={text(recyclingBag.invite.title)}
      description={text(invite.description)}
      footnote={text(invite.additionalDescription)}
      shareText={text(invite.shareButton)}
      onShare={shareViaLink}
    />
  );
}
