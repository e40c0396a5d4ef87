import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { back } from '#/core/navigation/navigationService';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectIsBagAwaited } from '#/features/scanner/scannerSelectors';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { StationCard } from '../cards/StationCard';
import { StationEmptyState } from '../cards/StationEmptyState';
import { mapStyles } from './mapStyles';

type Props = ComponentProps<typeof StationCard> & {
  locationGranted: boolean;
  /** Then there is nothing to offer. */
  isUserFar: boolean;
  onUseLocation: () => void;
};

const event = {
  analyticsEvent: ANALYTICS_EVENTS.SCANNER_CLICK_RECYCLE_PRODUCTS,
  analyticsEventPayload: { origin: 'stations', buttonState: 'enabled' },
};

/** What the user can do next, at the map's lower edge. */
export function MapCallToAction({ locationGranted, isUserFar, onUseLocation, ...cards }: Props) {
  const text = useText();
  const isBagAwaited = useSelect(selectIsBagAwaited);
  if (!locationGranted) {
    return (
      <View style={mapStyles.recycleButton}>
        <Button {...event} iconLeft="pin" testId={testID.stations_allowLocation_btn} onPress={onUseLocation}>
          {text(messages.app.stationScreen.recycleBtnTxt.useLocation)}
        </Button>
      </View>
    );
  }
  if (isBagAwaited) return null;
  if (!cards.recyclingBag.length) {
    return (
      <StationEmptyState
        {...event}
        description={text(messages.app.dashboard.recyclingBag.emptyDeault)}
        buttonText={text(messages.app.scanner.overlays.INTRODUCTION.modal.buttonPrimary)}
        onRecyclePress={back}
      />
    );
  }
  return !isUserFar && <StationCard {...cards} />;
}
