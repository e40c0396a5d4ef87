import { StyleSheet, View } from 'react-native';
import type { Station } from '#/api/records/station';
import messages, { useText } from '#/i18n/messages';
import { silent } from '#/platform/screenReader';
import { Icon } from '#/ui/picture/Icon';
import { FN, H2, PS } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { StationDrawing } from '../markers/StationDrawing';
import { convertDistance } from './convertDistance';
import type { describeKind } from './describeKind';
import { StationStatus } from './StationStatus';

const { stationDetails, legend } = messages.app.stations;

type Props = {
  station: Station;
  kind: ReturnType<typeof describeKind>;
  /** In metres, as soon as the user's place is known. */
  distance?: number | null;
};

/** Which station this is, what sort of place, and how far away. */
export function StationFacts({ station: { name, address, status }, kind, distance }: Props) {
  const text = useText();
  const sort = text(kind.isPublic ? stationDetails.publicStation : legend.privateStation.title);
  return (
    <View style={styles.column}>
      {name ? (
        <H2 numberOfLines={1} style={styles.centred}>
          {name}
        </H2>
      ) : null}
      {address ? (
        <PS color={colors.TEXT_GREY_LIGHT} style={styles.centred}>
          {address}
        </PS>
      ) : null}
      <View style={styles.row}>
        <StationDrawing icon={kind.icon} size={24} />
        <FN style={styles.sort}>{kind.name ?? sort}</FN>
        {typeof distance === 'number' && (
          <>
            <FN {...silent}>·</FN>
            <Icon name="distance" size={18} />
            <FN style={styles.whole}>{text(stationDetails.distanceAway, { distance: convertDistance(distance) })}</FN>
          </>
        )}
      </View>
      <StationStatus status={status} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', alignItems: 'center', gap: sizes.SPACING_XXS },
  centred: { textAlign: 'center' },
  row: { ...inRow, gap: 6, marginVertical: sizes.SPACING_XXS },
  sort: { flexShrink: 1 },
  whole: { flexShrink: 0 },
});
