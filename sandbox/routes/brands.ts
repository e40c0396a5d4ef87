import { marketFor, rewardIn } from '../markets';
import type { Brand } from '../seed/brands';
import type { Market } from '../seed/markets';
import { OPEN, type Routes } from './Routes';

function brandDocument(brand: Brand, market: Market) {
  const { id, name, isPartner, logo, description, rewards = [], scansPerMonth, isBarcodeless } = brand;
  const packages = rewards.map((reward) => reward.name).join(', ') || undefined;
  return {
    _id: id,
    data: {
      name,
      description,
      webSiteUrl: `https://${id}.example`,
      webSiteUrlTitle: `${id}.example`,
      image: { key: id, source: logo },
      connected: isPartner,
      showOnPartner: isPartner,
      showOnRecyclable: !isPartner || rewards.length > 0,
      supportBarcodeless: isBarcodeless,
      recyclable_packages: packages,
      how_it_works: {
        package_name: packages ? `${name}: ${packages.toLowerCase()}` : name,
        description: description ?? 'Every package with a barcode.',
        text_line1_url: isPartner ? `https://${id}.example/stores` : undefined,
      },
      code_categories: scansPerMonth
        ? [{ data: { type_interval: 'MONTH', interval_user_scans_limit: scansPerMonth } }]
        : [],
      packageInstructions: [],
      package_types: rewards.map((reward, index) => {
        const { cash: price, points } = rewardIn(market, { cash: reward.price, points: reward.points });
        return { _id: `${id}-${index}`, data: { ...reward, price, points, currency: 'SEK' } };
      }),
    },
  };
}

export const brandRoutes: Routes = (app, { state }) => {
  app.get('/brands', OPEN, ({ headers }) => {
    const market = marketFor(state, headers['accept-country']);
    return {
      results: state.brands.map((brand) => brandDocument(brand, market)),
      meta: { total: state.brands.length },
    };
  });
};
