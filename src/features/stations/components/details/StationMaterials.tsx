import { StyleSheet, View } from 'react-native';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { Border } from '#/ui/layout/Border';
import { Illustration } from '#/ui/picture/Illustration';
import { FN, H6, PS } from '#/ui/text/Text';
import { Toaster } from '#/ui/toaster/Toaster';
import { ToasterVariant } from '#/ui/toaster/toasterVariants';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';
import { selectStationTypesInfoById } from '../../stationTypesSelectors';
import { StationTypesActions } from '../../stationTypesSlice';
import type { describeKind } from './describeKind';

const { stationDetails } = messages.app.stations;
const HINT = new ToasterVariant(colors.BACKGROUND_WARNING_LIGHT, colors.TEXT_BLACK);
const PRAISE = new ToasterVariant(colors.BACKGROUND_CARD_GREEN, colors.TEXT_BLACK);

type Props = {
  typeIds: string[];
  kind: ReturnType<typeof describeKind>;
  /** The user's bag holds packages, and none that the station takes. */
  isUseless: boolean;
};

/** What a station takes. */
export function StationMaterials({ typeIds, kind: { isTrashCan, isGeneralWaste }, isUseless }: Props) {
  const text = useText();
  useFetched(StationTypesActions.getStationTypes);
  const typesById = useSelect(selectStationTypesInfoById);
  const types = typeIds.flatMap((id) => typesById[id] ?? []);
  const description = isTrashCan && typesById[typeIds[0] ?? '']?.description;

  const hasChips = !isTrashCan && types.length > 0;
  if (!hasChips && !description && !isUseless && !isGeneralWaste) return null;

  return (
    <View style={styles.block}>
      <Border style={styles.rule} />
      <H6 role="heading" style={styles.capitals}>
        {text(isGeneralWaste ? stationDetails.sortMaterials : stationDetails.recycleMaterials)}
      </H6>
      {isUseless && (
        <Toaster variantSchema={HINT} icon="info-filled" description={text(stationDetails.notAllowedMaterials)} />
      )}
      {isGeneralWaste && <Toaster variantSchema={PRAISE} description={text(stationDetails.generalWaste.description)} />}
      {description ? (
        <View style={styles.description}>
          <PS>{description}</PS>
        </View>
      ) : null}
      {hasChips && (
        <View style={styles.chips}>
          {types.map(({ id, name, image }) => (
            <View key={id} style={styles.chip}>
              <Illustration source={image} width={24} height={24} resizeMode="contain" />
              <FN numberOfLines={1} style={styles.name}>
                {name}
              </FN>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', gap: sizes.SPACING_S },
  rule: { flex: 0, marginBottom: sizes.SPACING_XXS },
  capitals: { textTransform: 'uppercase' },
  description: {
    padding: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_M,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.SPACING_XS },
  chip: {
    maxWidth: '100%',
    ...inRow,
    gap: sizes.SPACING_XS,
    paddingVertical: 7,
    paddingLeft: sizes.SPACING_S,
    paddingRight: sizes.SPACING_BASE,
    ...outlined,
    borderRadius: 24,
  },
  name: { flexShrink: 1 },
});
