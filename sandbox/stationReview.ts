import { bookEntries, type Books } from './ledger';

export type StationVerdict = { id: string; isApproved: boolean };

/** Pays out what was earned at a station under review. */
export function settleRewards(books: Books, id: string): void {
  const { state } = books;
  const held = state.history.filter(({ station_id, status }) => station_id === id && status === 'PENDING');
  state.history = state.history.filter((entry) => !held.includes(entry));
  bookEntries(books, ...held.map((entry) => ({ ...entry, status: 'SUCCESS' as const })));
}

/** A human has looked at a station's photo. If it isn't approved, the owner takes a new one. */
export function reviewStation(books: Books, { id, isApproved }: StationVerdict): void {
  const station = books.state.stations.find(({ _id }) => _id === id);
  if (!station) return;
  station.data.status = isApproved ? 'APPROVED' : 'PENDING_CUSTOMER';
  if (isApproved) settleRewards(books, id);
}
