import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { selectIsOnline } from '#/core/app/appSelectors';
import { selectAppGlobalCountryList } from '#/core/appInfo/appInfoSelectors';
import {
  selectAppCountry,
  selectCountryMismatchShown,
  selectLastOpenTime,
} from '#/core/appSettings/appSettingsSelectors';
import { SUPPORTED_APP_REGIONS } from '#/core/config/locales';
import { DOMAINS } from '#/core/config/markets';
import { formatDateYYYYMMDD } from '#/core/dates/formatDate';
import { selectPermissions } from '#/core/device/deviceSelectors';
import { SCANNER_INIT, STATIONS } from '#/core/routes';
import { useSelect } from '#/core/store/useSelect';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import type { Place } from '#/services/geolocation/GeocodingBDC';
import { getUserGeoInfoByCoords, getUserGeoInfoByIP, type GeocoderPlace } from '#/services/geolocation/userGeoInfo';
import { getUserLocation } from '#/services/geolocation/getUserLocation';

type Country = { code: string; name: string };

/** The app says "UK" where maps say "GB". */
const toAppCode = (code?: string | null) => (code === 'GB' ? 'UK' : (code ?? ''));

async function findCountries() {
  const { latitude, longitude } = (await getUserLocation({ showLocationDialog: false })).coords;
  if (!latitude || !longitude) return null;
  // With a slow network it comes from the phone's own geocoder, which names the code otherwise.
  const place = (await getUserGeoInfoByCoords(latitude, longitude)) as (Place & GeocoderPlace) | undefined;
  const { country_code: ipCode } = await getUserGeoInfoByIP();
  if (!place) return null;
  const name = (place.country ?? '').replace(' (the)', '');
  return { here: { code: toAppCode(place.country_code ?? place.countryCode), name }, ipCode: toAppCode(ipCode) };
}

/** The country where the phone is, when the app is set to another one and serves it. */
export function useCountryMismatch() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const isLocated = useSelect(selectPermissions).location === 'granted';
  const isOnline = useSelect(selectIsOnline);
  const appCountry = useSelect(selectAppCountry);
  const { date, wasVisible } = useSelect(selectCountryMismatchShown);
  const countries = useSelect(selectAppGlobalCountryList);
  // Who comes back after a while may have travelled.
  const openedAt = useSelect(selectLastOpenTime);
  const [country, setCountry] = useState<Country>();
  const [isFound, setIsFound] = useState(false);

  const isScannerInFront = useEffectEvent(() => {
    const { routes, index } = navigation.getState();
    return [SCANNER_INIT, STATIONS].includes(routes[index]!.name);
  });

  useEffect(() => {
    const wasAskedToday = wasVisible && date === formatDateYYYYMMDD(new Date());
    if (!isLocated || !isOnline || wasAskedToday || !isScannerInFront()) return;
    let isWanted = true;

    async function check() {
      const found = await findCountries().catch(() => null);
      if (!isWanted) return;
      setIsFound(false);
      if (!found) return;
      const { here, ipCode } = found;
      if (here.code !== appCountry || ipCode !== appCountry) {
        void AnalyticsService.sendEvent(ANALYTICS_EVENTS.COUNTRY_MISMATCH, {
          ipCountry: ipCode || 'unknown',
          userChosenCountry: appCountry || 'unknown',
          secondaryCountry: appCountry,
          locationEnabledCountryCode: here.code || 'unknown',
        });
      }
      if (here.code === appCountry) return;
      setCountry(here);
      setIsFound(true);
    }
    void check();
    return () => {
      isWanted = false;
    };
  }, [isLocated, isOnline, appCountry, date, wasVisible, openedAt]);

  const listed = countries.find(({ countryCode }) => countryCode === country?.code);
  const hasMarket = DOMAINS.some(({ countryCode }) => countryCode === country?.code);
  // The global market serves the others.
  const isServed = hasMarket || (listed && SUPPORTED_APP_REGIONS.includes(listed.countryCode));
  return { country, listed, isFound: isFound && Boolean(isServed), forget: () => setIsFound(false) };
}
