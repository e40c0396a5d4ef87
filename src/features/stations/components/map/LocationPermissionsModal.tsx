import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_KIND_OF_STATION_NEW, STATIONS } from '#/core/routes';
import messages, { useText } from '#/i18n/messages';
import { LocationPermissionsService } from '#/services/permissions/LocationPermissionsService';
import { PermissionStatus } from '#/services/permissions/PermissionStatus';
import { usePermissionService } from '#/services/permissions/usePermissionService';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { LostPinDrawing } from './LostPinDrawing';

type Props = {
  isVisible: boolean;
  onClose: () => void;
  /** The user wants to add a station, which a granted request goes on with. */
  isLocationPermOpenOnAddStation?: boolean;
};

const { locationPermission, recycleBtnTxt } = messages.app.stationScreen;
const { cantFindU } = locationPermission;

/** Explains why the app needs the phone's location, and asks for it once more. */
export function LocationPermissionsModal({ isVisible, onClose, isLocationPermOpenOnAddStation = false }: Props) {
  const text = useText();
  const { request } = usePermissionService(LocationPermissionsService);
  const [isBusy, setIsBusy] = useState(false);

  async function ask() {
    setIsBusy(true);
    try {
      const answer = await request();
      onClose();
      if (isLocationPermOpenOnAddStation && answer === PermissionStatus.GRANTED) {
        navigate(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW);
      }
    } catch {
      // The user can try again.
    }
    setIsBusy(false);
  }

  function explore() {
    onClose();
    navigate(STATIONS);
  }

  return (
    <BottomModalWithContainer isVisible={isVisible} onClose={onClose} styleContainer={styles.card}>
      <LostPinDrawing />
      <View style={styles.texts}>
        <Heading>{text(cantFindU.title)}</Heading>
        <PS color={colors.TEXT_GREY_MEDIUM} style={styles.reason}>
          {text(isLocationPermOpenOnAddStation ? cantFindU.addStation.desc : cantFindU.recycle.desc)}
        </PS>
      </View>
      <Button iconLeft="pin" inProgress={isBusy} onPress={ask}>
        {text(isLocationPermOpenOnAddStation ? locationPermission.useLocationCTA : recycleBtnTxt.useLocation)}
      </Button>
      <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={explore}>
        {text(locationPermission.exploreMap)}
      </Button>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_M },
  texts: { alignItems: 'center', gap: sizes.SPACING_XXS },
  reason: { textAlign: 'center' },
});
