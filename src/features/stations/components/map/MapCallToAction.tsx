import type { ComponentProps } from 'react';
import { View } from 'react-native';
import { useDispatch } from 'react-redux';
import { popIfOnTop } from '#/core/navigation/navigationService';
import { STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { testID } from '#/core/testID';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';
import { useFetchedBag } from '#/features/scanner/useFetchedBag';
import messages, { useText } from '#/i18n/messages';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { Button } from '#/ui/button/Button';
import { explainNoPosition } from '../../noPositionTexts';
import { selectStationTypesIds, selectViewedStationCard } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';
import { StationCard } from '../cards/StationCard';
import { StationEmptyState } from '../cards/StationEmptyState';
import { mapStyles } from './mapStyles';
import { openStationWizard } from './useOwnStations';

type CardProps = Pick<
  ComponentProps<typeof StationCard>,
  | 'mapRef'
  | 'stations'
  | 'recycleBagMaterialRecycleStations'
  | 'userLocationCoords'
  | 'isLoadingMap'
  | 'startRecycling'
  | 'isDroppingOff'
  | 'clearFilters'
>;

type Props = CardProps & {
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
  const dispatch = useDispatch();
  const text = useText();
  const bag = useFetchedBag();
  const recyclingBag = useSelect(selectRecyclingBag);
  const stationTypesIds = useSelect(selectStationTypesIds);
  const viewedStationCard = useSelect(selectViewedStationCard);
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
  if (!recyclingBag.length) {
    return (
      <StationEmptyState
        {...event}
        description={text(messages.app.dashboard.recyclingBag.emptyDeault)}
        buttonText={text(messages.app.scanner.overlays.INTRODUCTION.modal.buttonPrimary)}
        onRecyclePress={() => popIfOnTop(STATIONS)}
      />
    );
  }
  if (cards.userLocationCoords === null) return <Failure description={explainNoPosition(text)} onRetry={onFindUser} />;
  return (
    !isUserFar && (
      <StationCard
        {...cards}
        recyclingBag={recyclingBag}
        stationTypesIds={stationTypesIds}
        viewedStationCard={viewedStationCard}
        setViewedStationCard={(station) => dispatch(StationsActions.setViewedStationCard(station))}
        onOpenStation={(id) => dispatch(StationsActions.setStationDetailsTargetId(id))}
        addNewStation={openStationWizard}
      />
    )
  );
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
