import { fields } from '../fields';
import { balanceIdOf, balanceOf } from '../ledger';
import { waitingChests } from '../journey';
import { withNames } from '../payments';
import type { User } from '../seed/users';
import { sign } from '../signedText';
import type { Routes } from './Routes';

const PAGE = 20;

export const balanceRoutes: Routes = (app, { state }) => {
  app.get('/transactions/balance', ({ user }) => {
    const stations = state.stations.filter(({ meta }) => meta.owner === String(user.id));
    const publicStations = stations.filter(({ data }) => data.public).length;
    const entries = state.history.filter(({ owner }) => owner === user.id);
    return {
      result: sign({
        pk_balance_id: balanceIdOf(user),
        pk_accounts_id: user.id,
        ...balanceOf(state, user),
        treasure: waitingChests(state, user.id),
        public_stations: publicStations,
        private_stations: stations.length - publicStations,
        timestamp_created: user.created,
        timestamp_modified: entries.reduce((latest, { date }) => (date > latest ? date : latest), user.created),
      }),
    };
  });

  app.get(
    '/users/history',
    { schema: { querystring: fields({ status: 'text?', year: 'text?', page: 'number?', limit: 'number?' }) } },
    ({ user, query: { status, year = '', page = 1, limit = PAGE } }) => {
      const isOfYear = ({ date }: { date: string }) => !year || String(new Date(date).getFullYear()) === year;
      const entries = state.history
        .filter((entry) => entry.owner === user.id && isOfYear(entry) && (!status || entry.status === status))
        .reverse()
        .sort((one, other) => other.date.localeCompare(one.date));
      return {
        results: entries.slice((page - 1) * limit, page * limit).map((entry) => withNames(state, entry)),
        meta: { total: entries.length, pages: Math.ceil(entries.length / limit) },
      };
    },
  );

  function recycleHistoryOf(user: User) {
    const dropOffs = new Map(
      state.history
        .filter(({ owner, type }) => owner === user.id && type === 'scans')
        .map(({ receipt_id, date }) => [receipt_id, date]),
    );
    return [...dropOffs].map(([receipt_id, date]) => ({ receipt_id, date, amountTimes: 1 }));
  }

  app.get('/users/recycleHistory', ({ user }) => ({ result: recycleHistoryOf(user) }));

  app.get('/users/information', ({ user }) => ({
    result: { trophies: [], recycleHistory: recycleHistoryOf(user), challengePreferences: [], permission_flags: [] },
  }));
};
