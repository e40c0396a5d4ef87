import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isBeyond } from '#/features/stations/components/position/isBeyond';
import { CentrePin } from '#/features/stations/components/position/pins';
import { VyMapView } from '#/features/stations/components/position/VyMapView';
import messages, { useText } from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import { Button } from '#/ui/button/Button';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { FormError } from '#/ui/form/FormError';
import { VyModal } from '#/ui/modal/VyModal';
import { windowHeight } from '#/ui/theme/scaling';
import { sizes } from '#/ui/theme/theme';

const { button: update } = messages.app.stations.createStation.updateLocation;

type Props = {
  coords: MapPoint;
  coordsUser: MapPoint;
  maxDistanceForCreateStation: number;
  isVisible: boolean;
  onClose: () => void;
  onCoordChanges: (coords: MapPoint) => void;
};

/** Moves a new station, within reach of the user. */
export function VyMapModal({ isVisible, ...editor }: Props) {
  const text = useText();
  return (
    <VyModal
      isVisible={isVisible}
      accessibilityLabel={text(update)}
      onBackButtonPress={editor.onClose}
      style={styles.card}
    >
      <Editor {...editor} />
    </VyModal>
  );
}

function Editor({
  coords,
  coordsUser,
  maxDistanceForCreateStation: number,
  onClose,
  onCoordChanges,
}: Omit<Props, 'isVisible'>) {
  const text = useText();
  const [{ latitude, longitude }, setCentre] = useState(coords);
  const isTooFar = isBeyond(number, coordsUser, { latitude, longitude });

  function save() {
    onCoordChanges({ latitude, longitude });
    onClose();
  }

  return (
    <>
      <View style={styles.map}>
        <VyMapView coords={coords} showMyPositionButton onRegionChanged={setCentre} />
        <CentrePin icon="icon-pin" size={40} />
        {isTooFar && (
          <FormError
            error={text(messages.app.station.error.stations.create.distance, { number })}
            style={styles.error}
          />
        )}
      </View>
      <View style={styles.buttons}>
        <Button disabled={isTooFar} onPress={save}>
          {text(update)}
        </Button>
        <Button variant={BUTTON_VARIANTS.SECONDARY} onPress={onClose}>
          {text(messages.app.commons.navigation.cancel)}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: sizes.RADIUS_M },
  map: { height: windowHeight * 0.45 },
  error: {
    position: 'absolute',
    top: 0,
    paddingHorizontal: sizes.SPACING_BASE,
    backgroundColor: 'rgba(255, 255, 255, 0.85)',
  },
  buttons: { gap: sizes.SPACING_XS, padding: sizes.SPACING_BASE },
});
