import type { HistoryEntry } from '../ledger';
import { isCampaignOpen } from '../payments';
import { OPEN, type Routes } from './Routes';

const coinsOf = (donations: HistoryEntry[]) => donations.reduce((sum, { points }) => sum - points, 0);

export const charityRoutes: Routes = (app, { state }) => {
  app.get('/charities', OPEN, () => ({ results: state.charities, meta: { total: state.charities.length } }));

  app.get('/charities/campaign', ({ user }) => {
    const { _id, others, ...data } = state.campaign;
    const donations = state.history.filter(({ donation_campaign_id }) => donation_campaign_id === _id);
    const statistics = {
      donated_points: others.points + coinsOf(donations),
      unique_donators: others.donors + new Set(donations.map(({ owner }) => owner)).size,
      my_donated_points: coinsOf(donations.filter(({ owner }) => owner === user.id)),
    };
    return { result: { _id, data: { ...data, active: isCampaignOpen(state), statistics } } };
  });
};
