import { View } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Filter } from './Filter';
import { MapControl } from './MapControl';
import { mapStyles } from './mapStyles';
import { ReloadButton } from './ReloadButton';

type Props = {
  onPressInfoButton: () => void;
  /** A search covers the map. */
  clean: boolean;
  isSearch: boolean;
  stationTypesIds: string[] | null;
  handleGetMyPositionPress: () => void;
  refreshStations: () => Promise<void>;
};

/** The round buttons at the map's right. */
export function StationMapControls({
  onPressInfoButton,
  clean,
  isSearch,
  stationTypesIds,
  handleGetMyPositionPress,
  refreshStations,
}: Props) {
  const text = useText();
  return (
    <View style={mapStyles.controls}>
      <MapControl
        icon="help"
        accessibilityLabel={text(messages.app.commons.navigation.help)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_SCANS_SCAN_INFO}
        onPress={onPressInfoButton}
      />
      <ReloadButton refreshStations={refreshStations} />
      <Filter isVisible={!clean && !isSearch} stationTypesCount={stationTypesIds?.length} />
      <MapControl
        icon="location"
        accessibilityLabel={text(messages.app.problemReport.problemTypes.problem_geolocation)}
        analyticsEvent={ANALYTICS_EVENTS.CLICK_STATIONS_MY_POSITION}
        onPress={handleGetMyPositionPress}
      />
    </View>
  );
}
