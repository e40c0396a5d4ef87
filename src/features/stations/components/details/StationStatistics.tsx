import { StyleSheet, View } from 'react-native';
import type { Station } from '#/api/records/station';
import messages, { useText } from '#/i18n/messages';
import { ButtonInfo } from '#/ui/button/ButtonInfo';
import { normalizeQuantity } from '#/ui/charts/numberFormat';
import { H6 } from '#/ui/text/Text';
import { sizes } from '#/ui/theme/theme';

const { stationStatistics, recyclers, recycledPackages } = messages.app.stations.stationDetails;

/** What has come together at a station. */
export function StationStatistics({ statistics }: Pick<Station, 'statistics'>) {
  const text = useText();
  const tile = { disabled: true, infoDescriptionStyle: styles.capitals };
  return (
    <View style={styles.block}>
      <H6 role="heading" style={styles.capitals}>
        {text(stationStatistics)}
      </H6>
      <View style={styles.tiles}>
        <ButtonInfo {...tile} info={normalizeQuantity(statistics.recyclers)} infoDescription={text(recyclers)} />
        <ButtonInfo
          {...tile}
          info={normalizeQuantity(statistics.recycledPackages)}
          infoDescription={text(recycledPackages)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%', gap: sizes.SPACING_S },
  capitals: { textTransform: 'uppercase' },
  tiles: { flexDirection: 'row', justifyContent: 'space-between' },
});
