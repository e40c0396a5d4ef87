import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StationType } from '#/api/records/stationType';
import { useFetched } from '#/core/store/useFetched';
import messages, { useText } from '#/i18n/messages';
import { Button } from '#/ui/button/Button';
import { Touchable } from '#/ui/button/Touchable';
import { VyCheckboxGreenFilled } from '#/ui/checkbox/VyCheckboxGreenFilled';
import { Icon } from '#/ui/picture/Icon';
import { Illustration } from '#/ui/picture/Illustration';
import { ListPlaceholder } from '#/ui/ListPlaceholder';
import { BottomModalWithContainer } from '#/ui/sheet/BottomModalWithContainer';
import { Heading, P, PS } from '#/ui/text/Text';
import { windowHeight } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { StationTypesActions } from '../stationTypesSlice';

const { title, description } = messages.app.filterModal;
const { navigation } = messages.app.commons;

type Props = {
  isVisible: boolean;
  onClose: () => void;
  stationTypes: StationType[];
  /** The filter in force. */
  activeStationTypesIds: string[] | null;
  onPressSave: (typeIds: string[]) => void;
};

/** Chooses the materials whose stations the map shows. Each opening begins with the filter in force. */
export function FilterModal({ isVisible, onClose, stationTypes, activeStationTypesIds, onPressSave }: Props) {
  const text = useText();
  const fetched = useFetched(StationTypesActions.getStationTypes, { isOn: isVisible });
  const types = stationTypes.filter(({ show_for_user }) => show_for_user);
  /** What the user has made of the filter. The types may come only later. */
  const [changed, setChanged] = useState<string[]>();
  const chosen = changed ?? types.map(({ id }) => id).filter((id) => activeStationTypesIds?.includes(id));

  const filter = isVisible ? activeStationTypesIds : undefined;
  const [seen, setSeen] = useState<typeof filter>();
  if (filter !== seen) {
    setSeen(filter);
    if (isVisible) setChanged(undefined); // not on its way out
  }

  const toggle = (id: string) =>
    setChanged(chosen.includes(id) ? chosen.filter((other) => other !== id) : [...chosen, id]);

  return (
    <BottomModalWithContainer
      isVisible={isVisible}
      onClose={() => isVisible && onClose()}
      maxDynamicContentSize={windowHeight * 0.7}
      styleContainer={styles.rows}
      outsideContent={
        <View style={styles.head}>
          <View style={styles.texts}>
            <Heading>{text(title)}</Heading>
            <PS color={colors.TEXT_GREY_LIGHT}>{text(description)}</PS>
          </View>
          <Touchable accessibilityLabel={text(navigation.close)} onPress={onClose}>
            <Icon name="cross" size={26} />
          </Touchable>
        </View>
      }
      renderBottomComponent={() => (
        <View style={styles.foot}>
          {/* Before the types are here, nothing can have been chosen. */}
          <Button onPress={() => onPressSave(stationTypes.length ? chosen : (activeStationTypesIds ?? []))}>
            {text(navigation.save)}
          </Button>
        </View>
      )}
    >
      {!types.length && <ListPlaceholder {...fetched} />}
      {types.map(({ id, name, image }) => (
        <Touchable
          key={id}
          role="checkbox"
          aria-checked={chosen.includes(id)}
          onPress={() => toggle(id)}
          style={styles.row}
        >
          <Illustration source={image} width={24} height={24} resizeMode="contain" />
          <P numberOfLines={1} style={styles.name}>
            {name}
          </P>
          <VyCheckboxGreenFilled value={chosen.includes(id)} checkboxStyle={styles.box} />
        </Touchable>
      ))}
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: sizes.SPACING_BASE, padding: sizes.SPACING_BASE, paddingTop: sizes.SPACING_XS },
  texts: { flex: 1 },
  rows: { padding: 0, paddingBottom: 0, borderRadius: 0 },
  row: {
    width: '100%',
    height: 56,
    ...inRow,
    gap: sizes.SPACING_S,
    paddingHorizontal: sizes.SPACING_BASE,
    borderBottomWidth: 1,
    borderColor: colors.BORDER_GREY,
  },
  name: { flex: 1 },
  box: { width: 18, height: 18, borderRadius: 4 },
  foot: { padding: sizes.SPACING_BASE },
});
