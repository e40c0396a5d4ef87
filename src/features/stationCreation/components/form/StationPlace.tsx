import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectMaxDistanceForCreateStation } from '#/core/appInfo/appInfoSelectors';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigate } from '#/core/navigation/navigationService';
import { STATION_UPDATE_PHOTO } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { StationDrawing } from '#/features/stations/components/markers/StationDrawing';
import { VyMapView } from '#/features/stations/components/position/VyMapView';
import { selectTempStation } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import messages, { useText } from '#/i18n/messages';
import { MapMarker } from '#/platform/map';
import { Illustration } from '#/ui/picture/Illustration';
import { circle } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';
import type { WizardParams } from '../../wizardParams';
import { ActionTag } from './tags';
import { VyMapModal } from './VyMapModal';

const { createStation } = messages.app.stations;
const PICTURE = 108;
const RIM = 6;

/** The form's head: the station on the map, and its picture. A new one can still be moved, an old one photographed. */
export function StationPlace({ params }: { params: WizardParams }) {
  const text = useText();
  const dispatch = useDispatch();
  const { coords, image } = useSelect(selectTempStation);
  const maxDistance = useSelect(selectMaxDistanceForCreateStation);
  const [isMoving, setIsMoving] = useState(false);
  const isEdit = params.formMode === STATION_FORM_MODES.EDIT;
  const centre = params.coords ?? coords;
  const picture = params.stationImage ?? params.img?.uri ?? image?.uri;
  const pin = params.isTrashCan ? 'trashCan' : params.public ? 'public' : 'private';

  return (
    <View>
      <View style={styles.strip}>
        {centre && (
          <VyMapView key={`${centre.latitude},${centre.longitude}`} coords={centre}>
            {coords && (
              <MapMarker position={coords} look="station">
                <StationDrawing icon={pin} size={48} />
              </MapMarker>
            )}
          </VyMapView>
        )}
      </View>
      <View style={styles.actions}>
        {isEdit && (
          <ActionTag
            icon="camera"
            label={text(createStation.header.takePhoto)}
            onPress={() => navigate(STATION_UPDATE_PHOTO)}
          />
        )}
        {!isEdit && coords && (
          <ActionTag icon="pin" label={text(createStation.updateLocation.button)} onPress={() => setIsMoving(true)} />
        )}
      </View>
      {picture ? (
        <View style={styles.picture}>
          <Illustration source={picture} width={PICTURE - 2 * RIM} height={PICTURE - 2 * RIM} resizeMode="cover" />
        </View>
      ) : null}
      {coords && centre && (
        <VyMapModal
          isVisible={isMoving}
          coords={coords}
          coordsUser={centre}
          maxDistanceForCreateStation={maxDistance}
          onCoordChanges={(moved) => dispatch(StationActions.saveStateCreateStation({ coords: moved }))}
          onClose={() => setIsMoving(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { height: 170, backgroundColor: colors.BACKGROUND_BEIGE },
  actions: {
    minHeight: 50,
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    paddingLeft: PICTURE + 16,
    paddingRight: sizes.SPACING_BASE,
  },
  picture: {
    ...circle(PICTURE),
    position: 'absolute',
    bottom: 0,
    left: 10,
    overflow: 'hidden',
    borderWidth: RIM,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
