import { StyleSheet, View } from 'react-native';
import type { Station } from '#/api/records/station';
import { STATION_STATUSES } from '#/core/constants';
import messages, { useText } from '#/i18n/messages';
import { Icon } from '#/ui/picture/Icon';
import { FN, H5 } from '#/ui/text/Text';
import { isSmallScreenHeight600 } from '#/ui/theme/scaling';
import { colors, inRow, sizes } from '#/ui/theme/theme';
import { StationStatusIndicator } from '../myStations/StationStatusIndicator';
import { StationThumbnail } from '../StationThumbnail';

const { metersAway, materials } = messages.app.stationCard;

/** A station in one row: its picture, its name, how far it is and how much it takes. */
export function StationSummary({ station, distance }: { station: Station; distance: number }) {
  const text = useText();
  const { image, status, name, address, type_id } = station;
  return (
    <View style={styles.row}>
      <View>
        <StationThumbnail image={image} size={isSmallScreenHeight600 ? 40 : 52} radius={sizes.RADIUS_M} />
        {status === STATION_STATUSES.PENDING && <StationStatusIndicator status={status} withIcon />}
      </View>
      <View style={styles.texts}>
        <H5 numberOfLines={1}>{name || address}</H5>
        <View style={styles.facts}>
          <View style={styles.fact}>
            <Icon name="distance" size={ICON} color={colors.TEXT_GREY_LIGHT} />
            <FN>{`${distance} ${text(metersAway)}`}</FN>
          </View>
          <View style={styles.fact}>
            <Icon name="plastic" size={ICON} color={colors.TEXT_GREY_LIGHT} />
            <FN>{`${type_id.length} ${text(type_id.length === 1 ? materials.singular : materials)}`}</FN>
          </View>
        </View>
      </View>
    </View>
  );
}

const ICON = isSmallScreenHeight600 ? 18 : 24;

const styles = StyleSheet.create({
  row: { ...inRow, gap: sizes.SPACING_S },
  texts: { flex: 1, gap: 2 },
  facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: sizes.SPACING_XS },
  fact: { ...inRow, gap: 2 },
});
