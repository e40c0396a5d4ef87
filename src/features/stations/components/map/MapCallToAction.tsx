import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { takeAway } from '#/core/navigation/navigationService';
import { STATIONS } from '#/core/routes';
import { testID } from '#/core/testID';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { explainNoPosition } from '../../noPositionTexts';
import { StationCard } from '../cards/StationCard';
import { StationEmptyState } from '../cards/StationEmptyState';
import { mapStyles } from './mapStyles';

type Props = ComponentProps<typeof StationCard> & {
  locationGranted: boolean;
  /** Then there is nothing to offer. */
  isUserFar: boolean;
  onUseLocation: () => void;
  onFindUser: () => void;
  /** The stations couldn't be loaded, and there are none to offer from before. */
  isLost: boolean;
  onRetry: () => void;
};

const event = {
  analyticsEvent: ANALYTICS_EVENTS.SCANNER_CLICK_RECYCLE_PRODUCTS,
  analyticsEventPayload: { origin: 'stations', buttonState: 'enabled' },
};

/** What the user can do next, at the map's lower edge. */
export function MapCallToAction({
  locationGranted,
  isUserFar,
  onUseLocation,
  onFindUser,
  isLost,
  onRetry,
  ...cards
}: Props) {
  const text = useText();
  const bag = useFetchedBag();
  const notLoaded = text(messages.app.common.notLoaded);
  if (isLost) return <Failure description={notLoaded} onRetry={onRetry} />;
  if (!locationGranted) {
    return (
      <View style={mapStyles.recycleButton}>
        <Button {...event} iconLeft="pin" testId={testID.stations_allowLocation_btn} onPress={onUseLocation}>
          {text(messages.app.stationScreen.recycleBtnTxt.useLocation)}
        </Button>
      </View>
    );
  }
  if (bag.phase === 'awaited') return null;
  if (bag.phase === 'failed') return <Failure description={notLoaded} onRetry={bag.onRetry} />;
  if (!cards.recyclingBag.length) {
    return (
      <StationEmptyState
        {...event}
        description={text(messages.app.dashboard.recyclingBag.emptyDeault)}
        buttonText={text(messages.app.scanner.overlays.INTRODUCTION.modal.buttonPrimary)}
        onRecyclePress={() => takeAway(STATIONS)}
      />
    );
  }
  if (cards.userLocationCoords === null) return <Failure description={explainNoPosition(text)} onRetry={onFindUser} />;
  return !isUserFar && <StationCard {...cards} />;
}

function Failure({ description, onRetry }: { description: string; onRetry: () => void }) {
  const text = useText();
  return (
    <StationEmptyState
      description={description}
      buttonText={text(messages.app.phoneVerification.tryAgain)}
      onRecyclePress={onRetry}
    />
  );
}
