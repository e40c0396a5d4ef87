import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { selectPushNotificationsRegistrationModalSeen } from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectSocialWasRegistered } from '#/core/user/userSelectors';
import messages, { useText } from '#/i18n/messages';
import { backButton } from '#/platform/backButton';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { PushNotificationsPermissionsService } from '#/services/permissions/PushNotificationsPermissionsService';
import { BellDrawing } from '#/ui/blocks/BellDrawing';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { SheetDialog } from '#/ui/sheet/SheetDialog';
import { Portal } from '#/ui/sheet/SheetHost';
import { useIsScreenInFront } from '#/ui/sheet/useIsScreenInFront';
import { H1, P } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { useEnablePush } from './useEnablePush';

const texts = messages.app.notificationsModal;

type Props = { setReadyToShowOnboardingModal: (isReady: boolean) => void };

/** Asks a user who has just registered for push notifications, and then lets the onboarding campaign come. */
export function Index({ setReadyToShowOnboardingModal }: Props) {
  const dispatch = useDispatch();
  const isSeen = useSelect(selectPushNotificationsRegistrationModalSeen);
  const wasRegistered = useSelect(selectSocialWasRegistered);
  const [visible, setVisible] = useState(false);
  const isScreenInFront = useIsScreenInFront(visible);

  useOnMount(async function shouldShowModal() {
    const status = await PushNotificationsPermissionsService.check().catch(() => undefined);
    if (status === PermissionStatus.GRANTED) return setReadyToShowOnboardingModal(true);
    if (isSeen || !wasRegistered) return;
    setVisible(true);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.MODAL_PUSH_NOTIFICATIONS_AFTER_REGISTRATION_SHOWN);
  });

  function finish() {
    setReadyToShowOnboardingModal(true);
    dispatch(AppSettingsActions.setPushNotificationsRegistrationModalSeen(true));
    setVisible(false);
  }

  return visible && isScreenInFront ? <Question onAnswered={finish} /> : null;
}

function Question({ onAnswered }: { onAnswered: () => void }) {
  const text = useText();
  const { top, bottom } = useSafeAreaInsets();
  const { inProgress, handleEnablePress } = useEnablePush(onAnswered);
  useEffect(() => backButton.subscribe(() => true), []); // only its own buttons close it

  function enable() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_ENABLE_PUSH_NOTIFICATIONS_AFTER_REGISTRATION);
    void handleEnablePress();
  }

  function onClose() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.DISMISS_PUSH_NOTIFICATIONS_AFTER_REGISTRATION);
    onAnswered();
  }

  return (
    <Portal>
      <View style={[StyleSheet.absoluteFill, styles.window, { paddingTop: top, paddingBottom: bottom }]}>
        <SheetDialog label={text(texts.title)}>
          <ScrollView contentContainerStyle={styles.page}>
            <View style={styles.message}>
              <BellDrawing width={scale(180)} height={scale(180)} />
              <H1 style={[styles.centred, styles.title]}>{text(texts.title)}</H1>
              <P style={styles.centred}>{text(texts.desc)}</P>
            </View>
            <Button testId={testID.notificationModal_enableNotification_btn} inProgress={inProgress} onPress={enable}>
              {text(messages.app.pushNotificationsScreen.buttons.enablePushNotifications)}
            </Button>
            <Button
              testId={testID.notificationModal_ignoreNotifications_btn}
              variant={BUTTON_VARIANTS.TERTIARY}
              onPress={onClose}
            >
              {text(texts.later)}
            </Button>
          </ScrollView>
        </SheetDialog>
      </View>
    </Portal>
  );
}

const styles = StyleSheet.create({
  window: { backgroundColor: colors.BACKGROUND_WHITE },
  page: { flexGrow: 1, gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_M },
  message: { flexGrow: 1, ...centred, gap: sizes.SPACING_XS },
  title: { marginTop: sizes.SPACING_M },
  centred: { textAlign: 'center' },
});
