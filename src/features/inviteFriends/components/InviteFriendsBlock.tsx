import { StyleSheet, View } from 'react-native';
import { FriendsDrawing } from '#/assets/illustrations/dashboardDrawings';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD_INVITE_FRIENDS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H4 } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { ACTIVE_CAMPAIGN, INVITE_FRIENDS_MODES, type InviteMode } from '../inviteModes';
import { useReferralCampaign } from '../useReferralCampaign';
import { CampaignLabel } from './CampaignLabel';

const texts = messages.app.dashboard.InviteFriendsBlock;

type LookProps = { onPress: () => void };

/** Leads to the invitations: a button or, during a campaign, a card that names the money. */
export function InviteFriendsBlock({ mode = INVITE_FRIENDS_MODES.REGULAR }: { mode?: InviteMode }) {
  const Look = mode === INVITE_FRIENDS_MODES.CAMPAIGN ? InviteFriendsBlockCampaign : InviteFriendsBlockRegular;
  return <Look onPress={() => navigate(DASHBOARD_INVITE_FRIENDS, { mode })} />;
}

export function InviteFriendsBlockRegular({ onPress }: LookProps) {
  const text = useText();
  return (
    <Button variant={BUTTON_VARIANTS.SECONDARY} iconLeft="invite" onPress={onPress}>
      {text(messages.app.profile.bottomsheet.invite.subtitle2)}
    </Button>
  );
}

export function InviteFriendsBlockCampaign({ onPress }: LookProps) {
  const text = useText();
  const { total } = useReferralCampaign();
  const press = {
    onPress,
    analyticsEvent: ANALYTICS_EVENTS.DASHBOARD_CLICK_INVITE_FRIEND,
    analyticsEventPayload: ACTIVE_CAMPAIGN,
  };
  return (
    <AnalyticsTouchable {...press} accessible={false} role="none" focusable={false} style={styles.card}>
      <View style={styles.texts}>
        <CampaignLabel>{text(texts.campaign)}</CampaignLabel>
        <H4 style={styles.description}>{text(texts.description, { cash: total })}</H4>
        <Button {...press} size={BUTTON_SIZE_TYPES.SMALL}>
          {text(texts.buttons.invite)}
        </Button>
      </View>
      <View style={styles.picture}>
        <FriendsDrawing size={100} />
      </View>
    </AnalyticsTouchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: sizes.SPACING_XS,
    paddingVertical: sizes.SPACING_M,
    paddingHorizontal: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  texts: { flex: 6, alignItems: 'flex-start' },
  description: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE },
  picture: { flex: 4, ...centred },
});
