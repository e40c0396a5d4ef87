import { OPEN, type Routes } from './Routes';

export const guideRoutes: Routes = (app, { state }) => {
  app.get('/guides', OPEN, () => ({
    results: state.guides.map((data) => ({ _id: `guide-${data.order}`, data })),
    meta: { total: state.guides.length },
  }));
};
