import type { Dispatch } from '@reduxjs/toolkit';
import type { CountryListEntry } from '#/core/appInfo/AppInfoRecord';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { removeDocument } from '#/platform/removeDocument';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';

export type MarketChoice = {
  market: string;
  language: string;
  /** Where the user lives, within the global market. */
  country: Partial<CountryListEntry>;
};

type Change = {
  stored: MarketChoice;
  chosen: MarketChoice;
  /** Shown when the language has changed. */ notice?: string;
};

const LEFTOVER_FILE = 'tobrin';

const { setCountry, setLocale, setSecondaryCountry } = AppSettingsActions;
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

export async function saveMarketChoice(dispatch: Dispatch, { stored, chosen, notice }: Change) {
  void AnalyticsService.sendEvent(ANALYTICS_EVENTS.COUNTRY_LANGUAGE_CHANGED, {
    screen: selectActiveRouteName()(),
    previousCountry: stored.market,
    newCountry: chosen.market,
    previousLanguage: stored.language,
    newLanguage: chosen.language,
  });

  const isNewMarket = chosen.market !== stored.market;
  const isNewCountry = chosen.country.countryCode !== stored.country.countryCode;
  // The market's workflow reads the country at once, and it alone renews the country's header.
  if (isNewCountry) dispatch(setSecondaryCountry(chosen.country));
  if (isNewMarket || isNewCountry) dispatch(setCountry(chosen.market));

  if (isNewMarket) {
    // By way of two other languages: whatever follows the locale is made anew, also where the language stays.
    dispatch(setLocale('en'));
    await pause(20);
    dispatch(setLocale('sv'));
    dispatch(setLocale(chosen.language));
  }
  if (chosen.language !== stored.language) {
    if (isNewMarket) await pause(200);
    dispatch(setLocale(chosen.language));
    const look = { variant: 'success', icon: 'check', toaster: true };
    if (notice) dispatch(AppNotificationActions.addNotification({ message: notice, ...look }));
  }
  removeDocument(LEFTOVER_FILE);
}
