import type { EventEmitter } from 'node:events';
import { newId } from './newId';
import type { SandboxEvents } from './sandbox';
import type { User } from './seed/users';
import type { SandboxState } from './state';

/** One line of a user's history, as `/users/history` tells it. What goes out is negative. */
export type HistoryEntry = {
  id: string;
  owner: number;
  type: string;
  status: 'SUCCESS' | 'PENDING';
  date: string;
  points: number;
  /** In the service's base currency. */
  cash: number;
  xp: number;
  /** Grams. */
  co2: number;
  /** Who sent and who received a transfer. */
  parties?: { from: number; to: number };
  /** Whatever else the row of this type shows. */
  [detail: string]: unknown;
};

/** What it takes to book something. */
export type Books = { state: SandboxState; events: EventEmitter<SandboxEvents> };

export const newEntry = (owner: number, type: string, details: Partial<HistoryEntry>): HistoryEntry => ({
  id: newId(),
  owner,
  type,
  status: 'SUCCESS',
  date: new Date().toISOString(),
  points: 0,
  cash: 0,
  xp: 0,
  co2: 0,
  ...details,
});

/** Everything that a user earns or spends passes here. */
export function bookEntries({ state, events }: Books, ...entries: HistoryEntry[]): void {
  state.history.push(...entries);
  for (const id of new Set(entries.map(({ owner }) => owner))) {
    const user = state.users.find((one) => one.id === id);
    if (user) events.emit('balance', user);
  }
}

/** What is undone leaves no trace in the history. */
export function removeEntries(
  { state, events }: Books,
  owner: number,
  isUndone: (entry: HistoryEntry) => boolean,
): void {
  state.history = state.history.filter((entry) => !isUndone(entry));
  const user = state.users.find(({ id }) => id === owner);
  if (user) events.emit('balance', user);
}

/** Not to cents: a whole amount in another currency is a long fraction in this one. */
export const withoutNoise = (amount: number) => Number(amount.toFixed(11));

export const balanceIdOf = ({ id }: User) => id + 500_000;

/** A balance is the sum of the history, so the two never tell different things. */
export function balanceOf({ history }: SandboxState, { id }: User) {
  const entries = history.filter(({ owner }) => owner === id);
  const settled = entries.filter(({ status }) => status === 'SUCCESS');
  const pending = entries.filter(({ status }) => status === 'PENDING');
  const sum = (of: HistoryEntry[], amount: 'points' | 'cash' | 'xp' | 'co2', ...types: string[]) =>
    withoutNoise(
      of.filter(({ type }) => !types.length || types.includes(type)).reduce((total, entry) => total + entry[amount], 0),
    );
  const outgoing = settled.filter(({ cash, points }) => cash < 0 || points < 0);
  const count = (type: string) => settled.filter((entry) => entry.type === type).length;

  return {
    cash: sum(settled, 'cash'),
    points: sum(settled, 'points'),
    co2: sum(settled, 'co2'),
    xp: sum(settled, 'xp'),
    pending_cash: sum(pending, 'cash'),
    pending_points: sum(pending, 'points'),
    pending_co2: sum(pending, 'co2'),
    scans: count('scans'),
    vouchers: count('vouchers'),
    receipt_vouchers: count('receipts'),
    referral: count('referral'),
    donations: -sum(settled, 'cash', 'donations', 'donation_campaign'),
    donated_coins: -sum(settled, 'points', 'donations', 'donation_campaign'),
    redeems: -sum(settled, 'cash', 'redeems', 'redeems_trustly', 'redeems_paypal'),
    transfers: outgoing.filter(({ type }) => type === 'transfers').length,
    transferred_cash: -sum(outgoing, 'cash', 'transfers'),
    transferred_coins: -sum(outgoing, 'points', 'transfers'),
  };
}
