import { OPEN, type Routes } from './Routes';

export const brandRoutes: Routes = (app, { state }) => {
  app.get('/brands', OPEN, () => ({
    results: state.brands.map(({ id, name, isPartner }) => ({
      _id: id,
      data: {
        name,
        image: { key: id, source: `/pictures/brand-${id}.png` },
        connected: isPartner,
        showOnPartner: isPartner,
        showOnRecyclable: true,
        packageInstructions: [],
        package_types: [],
      },
    })),
    meta: { total: state.brands.length },
  }));
};
