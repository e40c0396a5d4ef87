import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { STATION_FORM_MODES } from '#/core/constants';
import { navigate, navigatePush } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_TAKE_PHOTO, SCANNER_STATION_FORM, STATIONS_STATION_FORM } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { StationActions } from '#/features/stations/stationSlice';
import { selectStationTypes } from '#/features/stations/stationTypesSelectors';
import { StationTypesActions } from '#/features/stations/stationTypesSlice';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { StepPage, WizardStep } from '#/ui/layout/WizardStep';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { H1 } from '#/ui/text/Text';
import { outlined } from '#/ui/theme/theme';
import { CircleCheck } from '../components/CircleCheck';
import { NoteOfAIPrediction } from '../components/NoteOfAIPrediction';
import { TrashCanNote } from '../components/TrashCanNote';
import { subtitleOf, type Material, type WizardParams } from '../wizardParams';

const { createStation } = messages.app.stations;

/** Which materials does the station take? */
export function RegisterStationMaterials({ isFirstCheck, ...params }: WizardParams) {
  const text = useText();
  const dispatch = useDispatch();
  const { stationTypeId, isABasedBinCreation, isTrashCan, formMode } = params;
  const [chosen, setChosen] = useState(params.selectedMaterials ?? []);

  const fetched = useFetched(StationTypesActions.getStationTypes);
  const types = useSelect(selectStationTypes);
  const offered = types
    .filter(({ supported_station_information: kinds }) => !stationTypeId || kinds.includes(stationTypeId))
    .map(({ name, id, image }) => ({ name, id, image }));
  const selection = chosen.filter((material) => isAmong(offered, material));

  function toggle(material: Material) {
    dispatch(StationActions.clearAiBasedMaterialDetected());
    setChosen(
      isAmong(selection, material) ? selection.filter(({ id }) => id !== material.id) : [...selection, material],
    );
  }

  function goOn() {
    const next = { ...params, selectedMaterials: isTrashCan ? offered.slice(0, 1) : selection };
    // A form that is open is returned to only by the name under which it was opened.
    const isStationsForm = isABasedBinCreation || formMode === STATION_FORM_MODES.EDIT;
    const form = isStationsForm ? STATIONS_STATION_FORM : SCANNER_STATION_FORM;
    if (isFirstCheck && isABasedBinCreation) navigatePush(form, next);
    // The photo's step sets the form's mode.
    else if (isFirstCheck || !formMode) navigatePush(SCANNER_CREATE_STATION_TAKE_PHOTO, next);
    else navigate(form, next);
  }

  const progress = params.public ? 0.5 : 0.6;
  return (
    <WizardStep
      subtitle={subtitleOf(params)}
      title={createStation.header.materials}
      progress={isABasedBinCreation ? 0.75 : progress}
    >
      <StepPage
        footer={
          <Button disabled={!(isTrashCan ? types : selection).length} onPress={goOn}>
            {text(messages.app.commons.navigation.continue)}
          </Button>
        }
      >
        {isTrashCan ? (
          <TrashCanNote />
        ) : (
          <>
            <H1>{text(createStation.materials.title)}</H1>
            <NoteOfAIPrediction {...params} />
            <View style={styles.grid}>
              {offered.map((material) => (
                <CircleCheck
                  key={material.id}
                  title={material.name}
                  img={material.image}
                  active={isAmong(selection, material)}
                  selected={selection.length > 0}
                  onPress={() => toggle(material)}
                  style={styles.cell}
                  containerStyle={styles.frame}
                  imageStyle={styles.picture}
                  titleStyle={styles.name}
                />
              ))}
            </View>
          </>
        )}
        {!types.length && <ListPlaceholder isSmall={isTrashCan} {...fetched} />}
      </StepPage>
    </WizardStep>
  );
}

const isAmong = (materials: Material[], { id }: Material) => materials.some((one) => one.id === id);

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%' },
  frame: outlined,
  picture: { width: 50, height: 50 },
  name: { textAlign: 'center', textTransform: 'uppercase' },
});
