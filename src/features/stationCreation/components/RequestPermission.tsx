import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { PERMISSION_TYPES } from '#/core/constants';
import { back } from '#/core/navigation/navigationService';
import messages, { useText } from '#/i18n/messages';
import { permissions } from '#/platform/permissions';
import { isIos } from '#/services/deviceInfo';
import { CameraPermissionsService } from '#/services/permissions/CameraPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { H1, P } from '#/ui/text/Text';
import { isSmallScreenHeight600, windowHeight } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';
import { CameraDrawing, LocationDrawing } from './drawings';
import { StepPage } from '#/ui/layout/WizardStep';

const { onboarding, permissionCheckUI, challenge, commons } = messages.app;
const { GRANTED, BLOCKED } = PermissionStatus;

const EXPLANATIONS = {
  location: {
    title: onboarding.locationCheck.title,
    body: onboarding.locationCheck.desc,
    leave: challenge.gettingStarted.doItLater,
    Drawing: LocationDrawing,
  },
  camera: {
    title: permissionCheckUI.camera.title,
    body: permissionCheckUI.camera.body,
    leave: permissionCheckUI.cancelButton,
    Drawing: CameraDrawing,
  },
};

type Props = {
  permissionType: keyof typeof EXPLANATIONS;
  /** Asks for the location itself; of the camera it hears once that is granted. */
  handleContinuePress: (status?: typeof GRANTED) => unknown;
};

/** Says what a permission is needed for, before the phone asks. */
export function RequestPermission({ permissionType, handleContinuePress }: Props) {
  const text = useText();
  const wasAsked = useRef(false);
  const { title, body, leave, Drawing } = EXPLANATIONS[permissionType];

  async function askForCamera() {
    const { status } = CameraPermissionsService;
    // The user may come from the settings.
    const present = status === BLOCKED ? await CameraPermissionsService.check().catch(() => status) : status;
    if (present === GRANTED) return handleContinuePress(GRANTED);
    const staysBlocked = present === BLOCKED && (isIos() || wasAsked.current);
    wasAsked.current = !staysBlocked;
    if (staysBlocked) return permissions.openSettings().catch(() => undefined);
    if ((await CameraPermissionsService.request().catch(() => undefined)) === GRANTED) handleContinuePress(GRANTED);
  }

  return (
    <StepPage
      style={styles.page}
      footer={
        <>
          <Button onPress={permissionType === PERMISSION_TYPES.CAMERA ? askForCamera : () => handleContinuePress()}>
            {text(commons.navigation.continue)}
          </Button>
          <Button variant={BUTTON_VARIANTS.TERTIARY} onPress={() => back()}>
            {text(leave)}
          </Button>
        </>
      }
    >
      <H1>{text(title)}</H1>
      <P>{text(body)}</P>
      <View style={styles.drawing}>
        <Drawing size={isSmallScreenHeight600 ? 88 : Math.min(280, windowHeight / 3)} />
      </View>
    </StepPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: sizes.SPACING_XS },
  drawing: { alignItems: 'center', marginTop: isSmallScreenHeight600 ? 0 : sizes.SPACING_L },
});
