import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigatePush } from '#/core/navigation/navigationService';
import { SCANNER_CREATE_STATION_SELECT_MATERIALS } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectStationsInfo, selectTempStation } from '#/features/stations/stationSelectors';
import { selectStationTypes } from '#/features/stations/stationTypesSelectors';
import { StationTypesActions } from '#/features/stations/stationTypesSlice';
import messages, { useText, type TextDescriptor } from '#/i18n/messages';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { H5, P, PS } from '#/ui/text/Text';
import { inRow, sizes } from '#/ui/theme/theme';
import type { WizardParams } from '../../wizardParams';
import { NoteOfAIPrediction } from '../NoteOfAIPrediction';
import { TrashCanNote } from '../TrashCanNote';
import { ActionTag, MaterialTag } from './tags';

const { form, location } = messages.app.stations.createStation;

type Props = { params: WizardParams };

/** What the earlier steps have settled, or what an edited station has so far. */
export function StationFormDetails({ params }: Props) {
  const text = useText();
  const { registerStationInfo_id } = useSelect(selectTempStation);
  const edited = useSelect(selectStationsInfo)?.find(({ _id }) => _id === registerStationInfo_id)?.data;
  const { name, icon } = params.changedTypeByMl ?? {
    name: params.binTypeAddTitle ?? edited?.name,
    icon: params.stationIcon ?? edited?.station_icon,
  };

  return (
    <>
      {params.isTrashCan ? <TrashCanNote /> : <Materials params={params} />}
      {name ? (
        <Block label={form.stationType}>
          <View style={styles.row}>
            {icon ? <Illustration source={icon} width={32} height={32} resizeMode="contain" /> : null}
            <P style={styles.text}>{name}</P>
          </View>
        </Block>
      ) : null}
      <Block label={form.availability}>
        <View style={styles.row}>
          <Icon name={params.public ? 'globe' : 'lock'} size={24} style={styles.glyph} />
          <PS style={styles.text}>{text(params.public ? form.availability.public : form.availability.private)}</PS>
        </View>
      </Block>
    </>
  );
}

function Materials({ params: { isFirstCheck: _isFirstCheck, ...params } }: Props) {
  const text = useText();
  const { type_id, registerStationInfo_id } = useSelect(selectTempStation);
  const types = useSelect(selectStationTypes);
  const fetched = useFetched(StationTypesActions.getStationTypes);

  const {
    stationTypeId = registerStationInfo_id,
    selectedMaterials = types.filter(({ id }) => type_id?.includes(id)),
  } = params;
  const changeMaterials = () =>
    navigatePush(SCANNER_CREATE_STATION_SELECT_MATERIALS, { ...params, stationTypeId, selectedMaterials });

  return (
    <Block label={form.materials}>
      <NoteOfAIPrediction {...params} />
      {selectedMaterials.length || types.length ? (
        <View style={styles.tags}>
          {selectedMaterials.map((material) => (
            <MaterialTag key={material.id} material={material} />
          ))}
          <ActionTag icon="edit" label={text(location.edit)} onPress={changeMaterials} />
        </View>
      ) : (
        <ListPlaceholder isSmall {...fetched} />
      )}
    </Block>
  );
}

function Block({ label, children }: PropsWithChildren<{ label: TextDescriptor }>) {
  const text = useText();
  return (
    <View style={styles.block}>
      <H5>{text(label)}</H5>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: sizes.SPACING_XS },
  row: { ...inRow, gap: sizes.SPACING_S },
  glyph: { width: 32 },
  text: { flex: 1 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XS },
});
