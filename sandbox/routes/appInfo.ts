import { marketFor } from '../markets';
import { pointsRates } from '../seed/rates';
import { OPEN, type Routes } from './Routes';

export const appInfoRoutes: Routes = (app, { state }) => {
  app.get('/apps/info', OPEN, ({ headers, protocol, host }) => {
    const country = String(headers['accept-country'] ?? 'SE');
    const pages = `${protocol}://${host}/page`;
    return {
      result: {
        privacy_policy: { link: `${pages}/privacy.html`, data_updated: '2026-01-15T00:00:00.000Z' },
        term_of_user: { link: `${pages}/terms.html`, data_updated: '2026-01-15T00:00:00.000Z' },
        exchange_rate: state.exchangeRates,
        points_rate: pointsRates,
        params: { ...state.markets, [country]: marketFor(state, country) },
      },
    };
  });

  app.get('/apps/countries', OPEN, () => ({ result: state.countries }));
};
