/** Units of each currency for one unit of the service's base currency, the Swedish krona. */
export const exchangeRates = [
  { currency: 'SEK', rate: 1 },
  { currency: 'NOK', rate: 1.04 },
  { currency: 'DKK', rate: 0.66 },
  { currency: 'EUR', rate: 0.088 },
  { currency: 'USD', rate: 0.096 },
  { currency: 'GBP', rate: 0.075 },
];

/** Coins for one unit of each currency. */
export const pointsRates = exchangeRates.map(({ currency, rate }) => ({ currency, rate: Math.round(100 / rate) }));
