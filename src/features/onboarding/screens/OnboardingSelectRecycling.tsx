import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MegaphoneDrawing } from '#/assets/illustrations/MegaphoneDrawing';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate } from '#/core/navigation/navigationService';
import { DASHBOARD_MAIN } from '#/core/routes';
import { testID } from '#/core/testID';
import messages, { useText } from '#/i18n/messages';
import { facebookSignIn } from '#/platform/facebookSignIn';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { AppTrackingPermissionsService } from '#/services/permissions/AppTrackingPermissionsService';
import { PermissionStatus } from '#/services/permissions/CorePermissionsService';
import { usePermissionService } from '#/services/permissions/usePermissionService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { ScrollContainer } from '#/ui/layout/ScrollContainer';
import { WhiteScreenWithHeader } from '#/ui/layout/WhiteScreenWithHeader';
import { H2, P } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';

/** Says what app tracking is good for, before an iPhone asks whether to allow it. */
export function OnboardingSelectRecycling() {
  const dispatch = useDispatch();
  const text = useText();
  const { status, request } = usePermissionService(AppTrackingPermissionsService);

  async function ask() {
    const isGranted = (await request()) === PermissionStatus.GRANTED;
    const decision = isGranted ? 'approve' : 'reject';
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.PERMISSIONS, {
      type: 'appTracking',
      origin: 'onboarding',
      decision,
    });
    return isGranted;
  }

  async function goOn() {
    if (status === PermissionStatus.GRANTED || (await ask())) await facebookSignIn.enableAdvertiserTracking();
    navigate(DASHBOARD_MAIN);
  }

  async function handleContinue() {
    // After a failure the screen stays, for another press.
    await goOn().catch(() => undefined);
    dispatch(AppSettingsActions.setOnboardingIosTrackScreenSeen(true));
  }

  const { onboarding, trackScreen } = messages.app;
  return (
    <WhiteScreenWithHeader disableHeader>
      <ScrollContainer contentContainerStyle={styles.column}>
        <View style={styles.message}>
          <MegaphoneDrawing width={scale(200)} height={scale(200)} />
          <H2 style={styles.centred}>{text(trackScreen.header)}</H2>
          <P color={colors.TEXT_GREY_MEDIUM} style={styles.centred}>
            {text(trackScreen.desc)}
          </P>
          <Button variant={BUTTON_VARIANTS.TRANSPARENT} onPress={() => IntercomService.openTrackIos14()}>
            {text(trackScreen.articleTitle)}
          </Button>
        </View>
        <Button testId={testID.OnboardingIosTracking_btn_continue} onPress={handleContinue}>
          {text(onboarding.selectRecycling.continue_btn)}
        </Button>
      </ScrollContainer>
    </WhiteScreenWithHeader>
  );
}

const styles = StyleSheet.create({
  column: { flexGrow: 1, gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE },
  message: { flexGrow: 1, ...centred, gap: sizes.SPACING_BASE },
  centred: { textAlign: 'center' },
});
