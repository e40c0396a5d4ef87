import { useState } from 'react';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { selectAppGlobalCountryList, selectAppInfoParamsByCountry } from '#/core/appInfo/appInfoSelectors';
import {
  selectLocale,
  selectSelectedCountry,
  selectSelectedSecondaryCountry,
} from '#/core/appSettings/appSettingsSelectors';
import { COUNTRY_MAP } from '#/core/config/locales';
import { useSelect } from '#/core/store/useSelect';
import { languageRows } from './chooseCountry';
import type { MarketChoice } from './saveMarketChoice';
import { useFetchedCountries } from './useFetchedCountries';

/** What the user has marked so far. Nothing of it is stored. */
export function useMarketChoice(preselected: Partial<Pick<MarketChoice, 'market' | 'language'>>) {
  const countries = useSelect(selectAppGlobalCountryList);
  const paramsByCountry = useSelect(selectAppInfoParamsByCountry);
  const stored: MarketChoice = {
    market: useSelect(selectSelectedCountry).countryCode,
    language: useSelect(selectLocale),
    country: useSelect(selectSelectedSecondaryCountry),
  };
  const [market, pickMarket] = useState(preselected.market ?? stored.market);
  const [language, pickLanguage] = useState(preselected.language ?? stored.language);
  const [pickedCountry, pickCountry] = useState<CountryListEntry>();

  // A market that names no languages keeps the rows of the one before.
  const [codes, setCodes] = useState<string[]>();
  const { allowedLanguages, defaultLanguage } = paramsByCountry?.[COUNTRY_MAP[market] ?? market] ?? {};
  if (allowedLanguages && allowedLanguages !== codes) {
    setCodes(allowedLanguages);
    if (defaultLanguage && !allowedLanguages.includes(language)) pickLanguage(defaultLanguage);
  }

  const fetched = useFetchedCountries();
  const isGlobal = COUNTRY_MAP[market] === 'GLOBAL';
  const country = (isGlobal && pickedCountry) || (market === stored.market ? stored.country : {});
  const isChanged =
    market !== stored.market || language !== stored.language || country.countryCode !== stored.country.countryCode;

  return {
    stored,
    chosen: { market, language, country },
    isGlobal,
    countries,
    fetched,
    languages: languageRows(codes),
    canSave: isChanged && (!isGlobal || Boolean(country.name)),
    pickMarket,
    pickLanguage,
    pickCountry,
  };
}
