import { enter, type Books } from './ledger';

export type StationVerdict = { id: string; isApproved: boolean };

/** Pays out what was earned at a station under review. */
export function settleRewards(sandbox: Books, id: string): void {
  const { state } = sandbox;
  const held = state.history.filter(({ station_id, status }) => station_id === id && status === 'PENDING');
  state.history = state.history.filter((entry) => !held.includes(entry));
  enter(sandbox, ...held.map((entry) => ({ ...entry, status: 'SUCCESS' as const })));
}

/** A human has looked at a station's photo. If it isn't approved, the owner takes a new one. */
export function reviewStation(sandbox: Books, { id, isApproved }: StationVerdict): void {
  const station = sandbox.state.stations.find(({ _id }) => _id === id);
  if (!station) return;
  station.data.status = isApproved ? 'APPROVED' : 'PENDING_CUSTOMER';
  if (isApproved) settleRewards(sandbox, id);
}
