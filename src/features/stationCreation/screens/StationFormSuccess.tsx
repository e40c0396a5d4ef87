import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Flitt } from '#/assets/illustrations/Flitt';
import { CREATE_STATIONS_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_INIT, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { selectSelectedBagAmount } from '#/features/household/bagSelectors';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { PushNotificationsBlock } from '#/ui/PushNotificationsBlock';
import { H2, P } from '#/ui/text/Text';
import { circle, verticalScale } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { StepPage } from '#/ui/layout/WizardStep';

const { title, text1, text2, buttons } = messages.app.stationSubmitted;
const { startRecycling } = messages.app.permissions.addPermissions;
const { description1, description2 } = messages.app.stationSearch.PHOTO_REJECTED;

type Props = { params?: { formMode?: string; isManualReview?: boolean; isPhotoUnchanged?: boolean; mode?: string } };

/** The service has the station. The user can drop off there at once, unless its photo was rejected. */
export function StationFormSuccess({ params: { isManualReview, isPhotoUnchanged, mode } = {} }: Props) {
  const text = useText();
  const { top } = useSafeAreaInsets();
  const hasPackages = useSelect(selectSelectedBagAmount) > 0;
  const isFirstStep = !hasPackages && mode === CREATE_STATIONS_MODES.DASHBOARD;

  return (
    <StepPage
      style={[styles.page, { paddingTop: top + verticalScale(48) }]}
      footer={
        <>
          <Button isVisible={hasPackages} onPress={() => navigate(STATIONS, { startRecycleFromScanner: true })}>
            {text(buttons.goToStation)}
          </Button>
          <Button
            variant={hasPackages ? BUTTON_VARIANTS.SECONDARY : BUTTON_VARIANTS.PRIMARY}
            onPress={() => navigate(SCANNER_INIT)}
          >
            {text(isFirstStep ? startRecycling : buttons.goScanner)}
          </Button>
        </>
      }
    >
      <Flitt width={80} height={80} />
      {isPhotoUnchanged ? (
        <>
          <H2 style={styles.title}>{text(title.saved)}</H2>
          <TextWithImage
            icon="camera"
            color={colors.BACKGROUND_ERROR_LIGHT}
            text={`${text(description1)} ${text(description2)}`}
          />
        </>
      ) : (
        <>
          <H2 style={styles.title}>{text(isManualReview ? title : title.auto)}</H2>
          <TextWithImage
            icon="recycle"
            color={colors.BACKGROUND_CONFIRM_LIGHT}
            text={text(isManualReview ? text2 : text2.auto)}
          />
          <TextWithImage
            icon="review"
            color={colors.BACKGROUND_WARNING_LIGHT}
            text={text(isManualReview ? text1 : text1.auto)}
          />
        </>
      )}
      {isManualReview && <PushNotificationsBlock origin="registerStation" />}
    </StepPage>
  );
}

export const TextWithImage = ({ text, icon, color }: { text: string; icon: IconName; color: string }) => (
  <View style={styles.row}>
    <Icon name={icon} size={20} style={[circle(40), { backgroundColor: color }]} />
    <P style={styles.text}>{text}</P>
  </View>
);

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingHorizontal: sizes.SPACING_M },
  title: { textAlign: 'center' },
  row: { width: '100%', ...inRow, gap: sizes.SPACING_BASE },
  text: { flex: 1 },
});
