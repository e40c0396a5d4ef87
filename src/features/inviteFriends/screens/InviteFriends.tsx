import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD_INVITE_FRIENDS_QR } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { BalanceActions } from '#/features/balance/balanceSlice';
import { OnceBalanceIsKnown } from '#/features/balance/components/OnceBalanceIsKnown';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { isAndroid } from '#/services/deviceInfo';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Link } from '#/ui/button/Link';
import { sizes } from '#/ui/theme/theme';
import { paintStatusBar, STATUS_BAR_CONFIGS } from '#/ui/withStatusBarColor';
import { HeaderBar } from '../components/HeaderBar';
import { CampaignPage, LimitReachedPage, RegularPage } from '../components/invitePages';
import { ACTIVE_CAMPAIGN, INVITE_FRIENDS_MODES } from '../inviteModes';
import { useInvitation } from '../useInvitation';
import { useReferralCampaign } from '../useReferralCampaign';

const { header, buttons } = messages.app.inviteFriends;

/** Invites friends by link or by QR code, with or without a campaign's promise of money. */
export function InviteFriends({ mode }: { mode?: string }) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const isFocused = useIsFocused();
  const navigation = useNavigation();
  const isCampaign = mode === INVITE_FRIENDS_MODES.CAMPAIGN;
  // It tells how many friends have joined.
  useFetched(BalanceActions.getBalance, { eachVisit: true });
  const { isLimitReached } = useReferralCampaign();
  const { makeLink, shareLink } = useInvitation(isCampaign);
  const [isLinkOnItsWay, setIsLinkOnItsWay] = useState(false);

  const paysMoney = isCampaign && !isLimitReached;
  const look = paysMoney ? STATUS_BAR_CONFIGS.CONFIRM_LIGHT : STATUS_BAR_CONFIGS.WHITE;
  useEffect(() => {
    if (isFocused && isAndroid()) paintStatusBar(look);
  }, [isFocused, look]);

  async function invite() {
    setIsLinkOnItsWay(true);
    const link = await makeLink();
    setIsLinkOnItsWay(false);
    if (navigation.isFocused()) await shareLink(link, 'Link');
  }

  const campaign = isCampaign ? ACTIVE_CAMPAIGN : { campaignActive: false, campaignId: null };
  const reportedAs = (type: 'Link' | 'QR') => ({
    analyticsEvent: ANALYTICS_EVENTS.INVITE_FRIEND_CLICK_CTA,
    analyticsEventPayload: { ...campaign, type, overlimit: isCampaign && isLimitReached },
  });

  return (
    <View style={[styles.screen, { paddingTop: top, backgroundColor: look.backgroundColor }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <HeaderBar>
          <Link onPress={() => IntercomService.openInviteFriendsArticle()}>{text(header.howItWorks)}</Link>
        </HeaderBar>
        {isCampaign ? (
          <OnceBalanceIsKnown>{isLimitReached ? <LimitReachedPage /> : <CampaignPage />}</OnceBalanceIsKnown>
        ) : (
          <RegularPage />
        )}
        <Button {...reportedAs('Link')} iconLeft="share" inProgress={isLinkOnItsWay} onPress={() => void invite()}>
          {text(buttons.invite)}
        </Button>
        <Button
          {...reportedAs('QR')}
          variant={BUTTON_VARIANTS.SECONDARY}
          iconLeft="qrcode"
          onPress={() => navigate(DASHBOARD_INVITE_FRIENDS_QR, { isCampaign, overlimit: isLimitReached })}
        >
          {text(buttons.showQRCode)}
        </Button>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
});
