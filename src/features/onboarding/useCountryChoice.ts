import { useState } from 'react';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { selectAppInfoParamsByCountry, selectSortedAppGlobalCountryList } from '#/core/appInfo/appInfoSelectors';
import {
  selectSelectedCountry,
  selectSelectedLanguage,
  selectSelectedSecondaryCountry,
  selectTobrinOnboardingSeen,
} from '#/core/appSettings/appSettingsSelectors';
import { getSystemLocale } from '#/core/locale/getSystemLocale';
import { useSelect } from '#/core/store/useSelect';
import { allowedLanguages, languageRows, marketOf, preselectCountry, preselectLanguage } from './chooseCountry';

const isComplete = (country: Partial<CountryListEntry>): country is CountryListEntry => Boolean(country.countryCode);

/** What the user has chosen so far, on top of what the phone and the last choice suggest. */
export function useCountryChoice() {
  const countries = useSelect(selectSortedAppGlobalCountryList);
  const params = useSelect(selectAppInfoParamsByCountry);
  const storedMarket = useSelect(selectSelectedCountry);
  const storedLanguage = useSelect(selectSelectedLanguage)?.value;
  const storedCountry = useSelect(selectSelectedSecondaryCountry);
  const wasConfirmed = useSelect(selectTobrinOnboardingSeen);
  const [phone] = useState(getSystemLocale);
  const [pickedCountry, pickCountry] = useState<CountryListEntry>();
  const [pickedLanguage, pickLanguage] = useState<string>();

  const confirmed = isComplete(storedCountry) ? storedCountry : undefined;
  const country = pickedCountry ?? (wasConfirmed ? confirmed : preselectCountry(countries, phone.region));
  const codes = country && allowedLanguages(country.countryCode, params);
  const ofUser = [wasConfirmed ? storedLanguage : undefined, phone.language];
  const language = pickedLanguage ?? (codes ? preselectLanguage(country, codes, ofUser) : storedLanguage);
  const market = country ? marketOf(country) : storedMarket.countryCode;

  return {
    countries,
    country,
    market,
    language,
    languages: languageRows(codes ?? allowedLanguages(storedMarket.countryCode, params)),
    isChanged:
      market !== storedMarket.countryCode ||
      language !== storedLanguage ||
      country?.countryCode !== confirmed?.countryCode,
    pickLanguage,
    pickCountry(picked: CountryListEntry) {
      pickCountry(picked);
      pickLanguage(undefined);
    },
  };
}
