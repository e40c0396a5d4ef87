import { isToday } from './days';
import { findAsMember, packagesOf } from './households';
import { bookEntries, removeEntries } from './ledger';
import { marketOf, rewardIn } from './markets';
import { newId } from './newId';
import { Refusal } from './Refusal';
import type { Sandbox } from './sandbox';
import { dropOffEntry, applyPackageFacts, newScan, scanEntry, type Scan } from './scan';
import { scannedProduct } from './scanDocuments';
import { materials } from './seed/materials';
import type { Package } from './seed/packages';
import type { Station } from './seed/stations';
import type { User } from './seed/users';
import type { SandboxState } from './state';
import { mayUseStation } from './stationAccess';

export type DropOff = { user: User; station: Station; scans: Scan[]; receiptId: string };

type Item = Pick<Scan, 'code'> & Partial<Pick<Scan, 'codeType' | 'groupId' | 'location'>>;

/** With what it earns in the user's market. */
function productFor(state: SandboxState, owner: number, code: string): Package | null {
  const known = state.packages.find((one) => one.code === code);
  return known ? { ...known, reward: rewardIn(marketOf(state, owner), known.reward) } : null;
}

/** Notes what the phone tells. In another market, what lies in the bag earns what that one gives. */
export function noteAppData(state: SandboxState, user: User, app_data: User['app_data']): void {
  user.app_data = { ...user.app_data, ...app_data };
  for (const scan of state.scans) if (scan.owner === user.id) scan.product = productFor(state, user.id, scan.code);
}

/** What a scan by this user would be, without recording it. */
export function lookUp(state: SandboxState, { id }: User, item: Item): Scan {
  const { packageFacts, history } = state;
  const product = productFor(state, id, item.code);
  const scan = newScan({ ...item, owner: id, product });
  applyPackageFacts(scan, packageFacts.get(item.code));
  const overLimit = history.some(
    ({ owner, type, scan_code, date }) =>
      owner === id && type === 'pre_scan' && scan_code === item.code && isToday(date),
  );
  return { ...scan, overLimit };
}

/** Equal packages in one photo all count: the daily limit looks at earlier scans only. */
export function addToBag(sandbox: Sandbox, user: User, items: Item[]): Scan[] {
  for (const { groupId } of items) if (groupId) findAsMember(sandbox.state, user, groupId);
  const scans = items.map((item) => lookUp(sandbox.state, user, item));
  const refused = scans.find(({ product }) => product?.hasDeposit);
  if (refused) {
    throw new Refusal('scan_code_has_deposit', 'This package has a deposit', {
      extraInfo: { text: 'Return it in a shop to get your money back.', scanData: scannedProduct(refused) },
    });
  }
  sandbox.state.scans.push(...scans);
  bookEntries(sandbox, ...scans.map(scanEntry));
  sandbox.events.emit('scan', { user, scans });
  return scans;
}

/** Takes a package out of the bag again, and with it what scanning it has earned. */
export function removeFromBag(sandbox: Sandbox, user: User, id: string): void {
  const { state } = sandbox;
  const scan = findInBag(state, user, id);
  state.scans = state.scans.filter((one) => one !== scan);
  removeEntries(sandbox, scan.owner, ({ scan_id }) => scan_id === id);
}

export function dropOff(sandbox: Sandbox, user: User, scanIds: string[], stationId: string): DropOff {
  const { state, events } = sandbox;
  const station = state.stations.find((one) => one._id === stationId && mayUseStation(user, one));
  if (!station) throw new Refusal('station_not_found', 'This station does not exist.', { status: 404 });

  const scans = [...new Set(scanIds)].map((id) => findInBag(state, user, id));
  if (!scans.length) throw new Refusal('scans_not_found', 'There is nothing to drop off.');
  if (!scans.every((scan) => takes(station, scan))) {
    throw new Refusal('station_wrong_material', 'The station does not take all of these packages.');
  }

  const receiptId = newId();
  const status = station.data.status.startsWith('PENDING') ? 'PENDING' : 'SUCCESS';
  state.scans = state.scans.filter((scan) => !scans.includes(scan));
  bookEntries(
    sandbox,
    ...scans.map((scan) => dropOffEntry(scan, { receipt_id: receiptId, station_id: stationId, status })),
  );
  const result = { user, station, scans, receiptId };
  events.emit('dropOff', result);
  return result;
}

function findInBag(state: SandboxState, user: User, id: string): Scan {
  const scan = packagesOf(state, user).find((one) => one.id === id);
  if (!scan) throw new Refusal('scan_not_found', 'This package is not in your bag.', { status: 404 });
  return scan;
}

function takes({ data }: Station, { material }: Scan): boolean {
  const { station_types_id, ignore_conditions } = materials[material];
  return data.ignore_conditions || ignore_conditions || station_types_id.some((type) => data.type_id.includes(type));
}
