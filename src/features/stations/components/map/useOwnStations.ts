import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { isInProgress, selectIsMyStationsExpanded, selectMyStations } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';

const { bins } = messages.app.myStations;

export const createStation = () => navigateAnotherStackWithParams(SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW);

/** The stations that the user has registered, in a list that opens over the map. */
export function useOwnStations() {
  const dispatch = useDispatch();
  const text = useText();
  const stations = useSelect(selectMyStations);
  const isLoading = useSelect(isInProgress);
  const isExpanded = useSelect(selectIsMyStationsExpanded);
  const [isOpen, setIsOpen] = useState(false);
  const count = stations.length;
  const hasList = count > 0 && !isLoading;

  return {
    stations,
    count,
    isOpen,
    isLoading,
    title: hasList ? text(bins.title, { count }) : text(bins.add),
    toggle() {
      if (!isOpen && !hasList) return createStation();
      // A panel that is drawn anew has collapsed by itself, and opens again first.
      dispatch(StationsActions.setIsMyStationsExpanded(!isExpanded));
      setIsOpen(!isExpanded);
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_USER_OPENS_STATIONS_LIST, {
        action: isExpanded ? 'collapse' : 'expand',
      });
    },
  };
}
