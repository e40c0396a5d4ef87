import { useState } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { MapControl } from './MapControl';
import { mapStyles } from './mapStyles';
import { StationsHeaderRightInProgress } from './StationsHeaderRightInProgress';

type Props = { refreshStations: () => Promise<void>; style?: StyleProp<ViewStyle> };

/** Fetches the stations anew; until they are here it gives way to a spinner. */
export function ReloadButton({ refreshStations, style }: Props) {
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
