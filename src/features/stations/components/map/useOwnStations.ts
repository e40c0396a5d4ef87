import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW } from '#/core/routes';
import { useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { selectIsMyStationsExpanded, selectMyStations } from '../../stationsSelectors';
import { StationsActions } from '../../stationsSlice';

const { bins } = messages.app.myStations;

export const openStationWizard = () =>
  navigateAnotherStackWithParams(SCANNER, SCANNER_CREATE_STATION_KIND_OF_STATION_NEW);

/** The stations that the user has registered, in a list over the map. `removeStation` hears of each that is deleted. */
export function useOwnStations(removeStation: (id: string) => void) {
  const dispatch = useDispatch();
  const text = useText();
  const stations = useSelect(selectMyStations);
  const fetched = useFetched(StationsActions.getMyStations);
  const isExpanded = useSelect(selectIsMyStationsExpanded);
  const [isOpen, setIsOpen] = useState(false);
  const count = stations.length;
  const hasNone = !count && fetched.phase === 'ready';

  const last = useRef(stations);
  const dropDeleted = useEffectEvent(() => {
    for (const { id } of last.current) if (!stations.some((station) => station.id === id)) removeStation(id);
    last.current = stations;
  });
  useEffect(() => dropDeleted(), [stations]);

  return {
    stations,
    count,
    isOpen,
    /** A list that is drawn anew has collapsed by itself. */
    setIsOpen,
    fetched,
    title: count ? text(bins.title, { count }) : text(hasNone ? bins.add : bins.header),
    toggle() {
      if (!isOpen && hasNone) return openStationWizard();
      dispatch(StationsActions.setIsMyStationsExpanded(!isExpanded));
      setIsOpen(!isExpanded);
      void AnalyticsService.sendEvent(ANALYTICS_EVENTS.STATIONS_USER_OPENS_STATIONS_LIST, {
        action: isExpanded ? 'collapse' : 'expand',
      });
    },
  };
}
