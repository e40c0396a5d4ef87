import { fields } from '../fields';
import { Refusal } from '../Refusal';
import { communityStatistics, personalStatistics } from '../statistics';
import type { Routes } from './Routes';

export const communityStatisticsRoutes: Routes = (app, { state }) => {
  app.get('/statistics/global', { schema: { querystring: fields({ dateYYYYMM: 'text' }) } }, ({ query }) => {
    const [, year, month] = /^(\d{4})(0[1-9]|1[0-2])$/.exec(query.dateYYYYMM) ?? [];
    if (!month) throw new Refusal('invalid_request', 'A month is written as YYYYMM.');
    const statistics = communityStatistics(state, Number(year), Number(month));
    return { result: { statistics, updatedDate: new Date().toISOString() } };
  });
};

export const personalStatisticsRoutes: Routes = (app, { state }) => {
  app.get('/statistics/personal', ({ user }) => ({ result: personalStatistics(state, user) }));
};
