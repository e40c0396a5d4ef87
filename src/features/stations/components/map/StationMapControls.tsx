import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Filter } from './Filter';
import { MapControl } from './MapControl';
import { mapStyles } from './mapStyles';
import { StationsHeaderRightInProgress } from './StationsHeaderRightInProgress';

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

type ReloadButtonProps = { refreshStations: () => Promise<void>; style?: StyleProp<ViewStyle> };

/** Fetches the stations anew; until they are here it gives way to a spinner. */
export function ReloadButton({ refreshStations, style }: ReloadButtonProps) {
  const text = useText();
  const [isBusy, setIsBusy] = useState(false);

  async function refresh() {
    setIsBusy(true);
    await refreshStations();
    setIsBusy(false);
  }
  return (
    <View style={style}>
      {isBusy ? (
        <View style={mapStyles.control}>
          <StationsHeaderRightInProgress />
        </View>
      ) : (
        <MapControl
          icon="reload"
          accessibilityLabel={text(messages.app.stationSearch.NOT_FOUND.buttons.tryAgain)}
          onPress={refresh}
        />
      )}
    </View>
  );
}
