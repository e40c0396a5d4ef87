import { newEntry, type HistoryEntry } from '../ledger';
import { newId } from '../newId';
import { dropOffEntry, newScan, scanEntry } from '../scan';
import { packages } from './packages';
import { demoUser, euroUser } from './users';

const owner = demoUser.id;

const daysAgo = (days: number) => new Date(Date.now() - days * 24 * 60 * 60 * 1000).toISOString();

/** A bag of packages, scanned and dropped off on the same day. */
function visit(days: number, names: string[]): HistoryEntry[] {
  const date = daysAgo(days);
  const receipt_id = newId();
  return packages
    .filter(({ name }) => names.some((begin) => name.startsWith(begin)))
    .map((product) => newScan({ owner, product, code: product.code, createdAt: date }))
    .flatMap((scan) => [scanEntry(scan), dropOffEntry(scan, { receipt_id, date })]);
}

/** What the demo user did before the first look. Days are counted back from the start of the sandbox. */
export const history: HistoryEntry[] = [
  newEntry(owner, 'gift_reward', { date: daysAgo(40), points: 250 }),
  ...visit(34, ['Oat drink', 'Orange juice', 'Crushed tomatoes']),
  newEntry(owner, 'trophy_reward', { date: daysAgo(28), cash: 200, achievement: { name: 'Spring clean' } }),
  newEntry(owner, 'referral', { date: daysAgo(21), points: 100, cash: 20, from: 'Friendly Neighbour' }),
  ...visit(12, ['Strawberry yoghurt', 'Green pesto', 'Rye crispbread', 'Birch shampoo']),
  newEntry(owner, 'donations', { date: daysAgo(9), cash: -5, to: 'Clean Coast' }),
  ...visit(3, ['Oat drink', 'Sea salt crisps', 'Crushed tomatoes']),
  newEntry(euroUser.id, 'gift_reward', { date: daysAgo(15), points: 120, cash: 300 }),
];
