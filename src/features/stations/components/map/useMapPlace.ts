import { useEffect, useEffectEvent, useState, type RefObject } from 'react';
import { useStore } from 'react-redux';
import type { RootState } from '#/app/reducers';
import { selectSelectedCountry } from '#/core/appSettings/appSettingsSelectors';
import { COUNTRY_MAP, DEFAULT_POSITION } from '#/core/config/locales';
import { selectCoordinates } from '#/core/device/deviceSelectors';
import { STATION_SEARCH_TOP_OFFSET } from '#/core/limits';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import type { Position } from '#/platform/location/types';
import type { MapHandle, MapPoint, MapRegion } from '#/platform/map/types';
import { deviceInfo } from '#/services/deviceInfo';
import { geodesicDistance } from '#/services/geolocation/geodesicDistance';
import { getUserLocation } from '#/services/geolocation/getUserLocation';
import { selectBestFix } from '../../selectBestFix';
import { useNoPositionNotice } from '../../useNoPositionNotice';
import { boxOf, isInside, regionAround } from './regions';
import type { useStationFinder } from './useStationFinder';
import { useUserPlace } from './useUserPlace';

/** Requests to find the user that come this close together count as one, in milliseconds. */
const PAUSE = 200;
const MOVE = 400;
/** The user is near the map's middle, in metres. */
const NEAR = 1000;

type Options = {
  mapRef: RefObject<MapHandle | null>;
  finder: Pick<ReturnType<typeof useStationFinder>, 'goTo' | 'follow'>;
  locationGranted: boolean;
  /** A sheet covers the lower part of the map. */
  isMapCenter: boolean;
};

/** Decides where the map is. */
export function useMapPlace({ mapRef, finder, locationGranted, isMapCenter }: Options) {
  const { getState } = useStore<RootState>();
  const { latitude, longitude } = useSelect(selectCoordinates);
  const { countryCode } = useSelect(selectSelectedCountry);

  /** Where the map has gone by itself; until it has, where it would. */
  const [home, setHome] = useState<MapPoint>(
    latitude && longitude
      ? { latitude, longitude }
      : (DEFAULT_POSITION[COUNTRY_MAP[countryCode] ?? 'SE'] ?? DEFAULT_POSITION.SE),
  );
  const [start, setStart] = useState<MapRegion>();
  const [requests, setRequests] = useState(0);
  const user = useUserPlace(locationGranted, requests);
  const tellNoPosition = useNoPositionNotice();
  /** What the user has moved the map to. */
  const [region, setRegion] = useState<MapRegion>();
  /** It last came to rest around the user, or where it had looked for them. */
  const [isAtUser, setIsAtUser] = useState(true);
  /** The map has gone somewhere for want of the user's place. */
  const [isGuess, setIsGuess] = useState(false);

  function show(place: MapPoint) {
    const region = regionAround(place);
    mapRef.current?.showRegion(region, MOVE);
    void finder.goTo(region);
  }

  function settleAt(place: MapPoint, isGuessed = false) {
    setIsGuess(isGuessed);
    setHome(place);
    setStart((current) => current ?? regionAround(place));
    show(place);
  }

  const settle = useEffectEvent((fix?: Position) => {
    // Without a new position the user may still be where the map's mark is.
    const place = fix ? selectBestFix(fix)(getState())?.coords : user;
    if (place) return settleAt(place);
    if (locationGranted && requests) tellNoPosition();
    const { lat, lng } = deviceInfo.infoBDCByIP ?? {};
    settleAt(!locationGranted && lat && lng ? { latitude: lat, longitude: lng } : home, true);
  });
  const findUser = useEffectEvent(async () => {
    const showLocationDialog = requests > 0 || undefined;
    settle(locationGranted ? await getUserLocation({ showLocationDialog }).catch(() => undefined) : undefined);
  });
  useEffect(() => {
    const timer = setTimeout(() => void findUser(), PAUSE);
    return () => clearTimeout(timer);
  }, [requests, locationGranted]);

  const isUserFar = Boolean(user && region && geodesicDistance(user, region) > NEAR);
  const isInView = Boolean(user && region && isInside({ ...user, latitudeDelta: 0, longitudeDelta: 0 }, boxOf(region)));
  // Who has looked elsewhere stays there.
  const isLeftBehind = isAtUser && ((isUserFar && !isInView) || (isGuess && Boolean(user)));
  useAfter(isLeftBehind, PAUSE, () => user && settleAt(user));

  const showUser = useEffectEvent((offset: number) => {
    const place = user ?? home;
    mapRef.current?.showRegion(regionAround({ ...place, latitude: place.latitude - offset }), MOVE);
  });
  useEffect(() => {
    if (!isMapCenter) return;
    showUser(STATION_SEARCH_TOP_OFFSET);
    return () => showUser(0);
  }, [isMapCenter]);

  return {
    /** Where the map begins, as soon as that is known. */
    start,
    user,
    /** The map shows another place than the user's. */
    isUserFar,
    show,
    findUser: () => setRequests((count) => count + 1),
    /** The user has moved the map. */
    follow(shown: MapRegion) {
      setRegion(shown);
      const isNear = (place: MapPoint) => geodesicDistance(place, shown) <= NEAR;
      // It may first rest where it has begun, though the user has been found elsewhere since.
      setIsAtUser(isNear((!isGuess && user) || home) || (!region && start !== undefined && isNear(start)));
      finder.follow(shown);
    },
  };
}
