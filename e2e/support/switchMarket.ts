import { currencyFor } from '#sandbox/markets';
import type { RunningSandbox } from '#sandbox/server';

/** Makes everybody a user of this market, and gives what their app has saved, with nothing left to ask. */
export function switchMarket({ state }: RunningSandbox, market: string, language: string) {
  const currency = currencyFor(state, market);
  for (const user of state.users) Object.assign(user, { lang: language, currency });
  const { languages } = state.markets[market]!;
  if (!languages.includes(language)) languages.push(language);

  const appSettings = {
    selectedCountry: market,
    locale: language,
    tobrinOnboardingSeen: true,
    // What the app asks once would lie over the screens.
    isRateModalWasShown: true,
    isShoppingListTooltipSeen: true,
    isShoppingProductTooltipsSeen: true,
    pushNotificationsModalSeen: true,
    pushNotificationsRegistrationModalSeen: true,
    isIntroducingHouseholdModalWasShown: true,
    countryMismatchShown: { date: new Date().toISOString(), wasVisible: true },
  };
  return JSON.stringify({ appSettings: JSON.stringify(appSettings) });
}
