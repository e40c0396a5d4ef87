import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { selectIsAIBasedBinCreation } from '#/core/appInfo/accessLevels';
import { selectMaxDistanceForCreateStation } from '#/core/appInfo/appInfoSelectors';
import { useWhen } from '#/core/components/useWhen';
import { navigate, navigatePush, replace } from '#/core/navigation/navigationService';
import {
  SCANNER_CREATE_STATION_KIND_OF_STATION_NEW,
  SCANNER_CREATE_STATION_SELECT_MATERIALS,
  SCANNER_CREATE_STATION_TAKE_PHOTO,
  SCANNER_STATION_FORM,
} from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import type { MapPoint } from '#/platform/map/types';
import { Button } from '#/ui/button/Button';
import { H2, PS } from '#/ui/text/Text';
import { colors, sizes } from '#/ui/theme/theme';
import { MapViewEdit } from '#/features/stations/components/position/MapViewEdit';
import { StationActions } from '#/features/stations/stationSlice';
import { WizardStep } from '#/ui/layout/WizardStep';
import { ToasterError } from '#/ui/toaster/toasters';
import { SlideFadeInOut } from '#/ui/tooltip/SlideFadeInOut';
import { kindNameOf, type WizardParams } from '../wizardParams';

const { confirmLocation } = messages.app.stations;

/** The user puts the marker on the bins, not far from where the phone is. */
export function ConfirmLocation(params: WizardParams) {
  const text = useText();
  const dispatch = useDispatch();
  const distance = useSelect(selectMaxDistanceForCreateStation);
  const isPhotoFirst = useSelect(selectIsAIBasedBinCreation);
  const { coords: start, isFirstCheck } = params;

  // Only the first step can find a place to start from.
  useWhen(!start, () => replace(SCANNER_CREATE_STATION_KIND_OF_STATION_NEW));

  function confirm({ latitude, longitude }: MapPoint) {
    const coords = { latitude, longitude };
    dispatch(StationActions.saveStateCreateStation({ coords }));
    const next = { ...params, coords };
    if (isFirstCheck)
      navigatePush(isPhotoFirst ? SCANNER_CREATE_STATION_TAKE_PHOTO : SCANNER_CREATE_STATION_SELECT_MATERIALS, next);
    else navigate(isPhotoFirst ? SCANNER_CREATE_STATION_TAKE_PHOTO : SCANNER_STATION_FORM, next);
  }

  return (
    <WizardStep
      subtitle={kindNameOf(params)}
      title={confirmLocation.header}
      hideProgress={isFirstCheck}
      progress={params.public ? 0.25 : 0.4}
    >
      {start && (
        <MapViewEdit
          key={`${start.latitude},${start.longitude}`}
          coords={start}
          maxDistance={distance}
          showMyPositionButton={false}
          showResetButton={false}
          renderOverlay={({ coords, error }) => (
            <View pointerEvents="box-none" style={styles.footer}>
              <Button disabled={error} onPress={() => confirm(coords)}>
                {text(confirmLocation.buttons.confirm)}
              </Button>
            </View>
          )}
        >
          {({ error }) => (
            <>
              <View style={styles.texts}>
                <H2>{text(confirmLocation.title)}</H2>
                {distance ? (
                  <PS color={colors.TEXT_GREY_MEDIUM}>{text(confirmLocation.description, { distance })}</PS>
                ) : null}
              </View>
              <IncorrectCoordinates error={error} />
            </>
          )}
        </MapViewEdit>
      )}
    </WizardStep>
  );
}

/** Says that the marker is too far away, each time it leaves the circle. */
export function IncorrectCoordinates({ error }: { error: boolean }) {
  const text = useText();
  const distance = useSelect(selectMaxDistanceForCreateStation);
  const [isClosed, setIsClosed] = useState(false);
  if (isClosed && !error) setIsClosed(false);

  return (
    <SlideFadeInOut isVisible={error && !isClosed} duration={300} side="top" style={styles.place}>
      <ToasterError
        title={text(messages.app.stations.confirmLocation.errorToaster.title, { distance })}
        actionIcon="cross"
        onActionPress={() => setIsClosed(true)}
      />
    </SlideFadeInOut>
  );
}

const styles = StyleSheet.create({
  texts: { gap: sizes.SPACING_XXS, padding: sizes.SPACING_BASE },
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, padding: sizes.SPACING_BASE },
  place: { position: 'absolute', zIndex: 1, top: 0, right: 0, left: 0, padding: sizes.SPACING_XS },
});
