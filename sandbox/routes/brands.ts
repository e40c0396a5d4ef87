import type { Brand } from '../seed/brands';
import { OPEN, type Routes } from './Routes';

function brandDocument({ id, name, isPartner, logo, description, rewards = [], scansPerMonth, isBarcodeless }: Brand) {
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
      package_types: rewards.map((data, index) => ({ _id: `${id}-${index}`, data: { ...data, currency: 'SEK' } })),
    },
  };
}

export const brandRoutes: Routes = (app, { state }) => {
  app.get('/brands', OPEN, () => ({ results: state.brands.map(brandDocument), meta: { total: state.brands.length } }));
};
