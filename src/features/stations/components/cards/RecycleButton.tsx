import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { Station } from '#/api/records/station';
import { useAfter } from '#/core/time/useAfter';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { Loader } from '#/ui/Loader';
import { colors } from '#/ui/theme/theme';
import { cardStyles } from './cardStyles';

const { moveCloser, recycleHere } = messages.app.stationCard;
const BUSY_TIME = 800;

type Props = {
  station: Station;
  startRecycling: (station: Station) => void;
  /** Packages are on their way already. */
  isDroppingOff?: boolean;
  shouldMoveCloser: boolean;
  /** How many of the bag's packages the station takes. */
  doesStationAllowMaterial?: number;
  style?: StyleProp<ViewStyle>;
};

/** Starts the drop-off at a station in reach. It thinks for a moment before it asks the user to move closer. */
export function RecycleButton({
  station,
  startRecycling,
  isDroppingOff = false,
  shouldMoveCloser,
  doesStationAllowMaterial,
  style,
}: Props) {
  const text = useText();
  const [isBusy, setIsBusy] = useState(shouldMoveCloser);
  const [wasFar, setWasFar] = useState(shouldMoveCloser);
  if (wasFar !== shouldMoveCloser) {
    setWasFar(shouldMoveCloser);
    if (shouldMoveCloser) setIsBusy(true);
  }
  useAfter(isBusy, BUSY_TIME, () => setIsBusy(false));

  if (!doesStationAllowMaterial) return null;
  const isWaiting = isBusy || isDroppingOff;
  const label = text(shouldMoveCloser ? moveCloser : recycleHere);
  return (
    <Button
      testId="stations_button_recycleHere"
      accessibilityLabel={label}
      disabled={shouldMoveCloser || isWaiting}
      analyticsEvent={ANALYTICS_EVENTS.SCANNER_CLICK_RECYCLE_PRODUCTS}
      analyticsEventPayload={{ origin: 'stationCard', buttonState: 'enabled' }}
      styleWrapper={[style, isWaiting && styles.busy]}
      styleText={cardStyles.label}
      onPress={() => startRecycling(station)}
    >
      {isWaiting ? <Loader aria-hidden /> : label}
    </Button>
  );
}

const styles = StyleSheet.create({ busy: { backgroundColor: colors.BACKGROUND_GREEN_DARK } });
