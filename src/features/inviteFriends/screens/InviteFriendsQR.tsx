import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useOnMount } from '#/core/components/useOnMount';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { QrCode } from '#/ui/sharing/QrCode';
import { Heading } from '#/ui/text/Text';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { HeaderBar, HeaderButton } from '../components/HeaderBar';
import { ACTIVE_CAMPAIGN } from '../inviteModes';
import { useInvitation } from '../useInvitation';

const CODE_SIZE = 255;
const CODE_MARGIN = 10;

type Props = { isCampaign?: boolean; overlimit?: boolean };

/** The personal link for the camera of a friend who stands nearby. */
export function InviteFriendsQR({ isCampaign = false, overlimit = false }: Props) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const { makeLink, shareLink } = useInvitation(isCampaign);
  const [link, setLink] = useState<string>();
  useOnMount(() => makeLink().then(setLink));

  function shareCode() {
    const campaign = isCampaign ? { ...ACTIVE_CAMPAIGN, overlimit } : { campaignActive: false, overlimit: false };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.INVITE_FRIEND_CLICK_CTA, { ...campaign, type: 'Link' });
    void shareLink(link, 'QR');
  }

  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <ScrollView contentContainerStyle={styles.content}>
        <HeaderBar>
          <HeaderButton
            icon="share"
            label={text(messages.app.commons.navigation.share)}
            disabled={!link}
            onPress={shareCode}
          />
        </HeaderBar>
        <Heading color={colors.TEXT_WHITE} style={styles.title}>
          {text(messages.app.inviteFriendsQR.title)}
        </Heading>
        <View style={styles.middle}>
          {link ? (
            <QrCode value={link} size={CODE_SIZE} label={text(messages.app.inviteFriendsQR.code)} style={styles.box} />
          ) : (
            <View style={styles.box} />
          )}
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_GREEN_DARK },
  content: { flexGrow: 1, padding: sizes.SPACING_BASE },
  title: { marginTop: sizes.SPACING_L, marginHorizontal: 32, textAlign: 'center' },
  middle: { flexGrow: 1, ...centred, paddingVertical: sizes.SPACING_BASE },
  box: {
    width: CODE_SIZE + 2 * CODE_MARGIN,
    aspectRatio: 1,
    padding: CODE_MARGIN,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
