import { bookEntries, type Books } from './ledger';
import { lookUp } from './recycling';
import { scanEntry } from './scan';

const PACKAGES_IN_A_FULL_BAG = 6;

/** As if the user had scanned some packages. A bag that holds any stays as it is. */
export function fillBag(books: Books, email: string): void {
  const { state } = books;
  const user = state.users.find((known) => known.email === email);
  if (!user || state.scans.some(({ owner }) => owner === user.id)) return;
  const scans = state.packages.slice(0, PACKAGES_IN_A_FULL_BAG).map(({ code }) => lookUp(state, user, { code }));
  state.scans.push(...scans);
  bookEntries(books, ...scans.map(scanEntry));
  books.events.emit('scan', { user, scans });
}
