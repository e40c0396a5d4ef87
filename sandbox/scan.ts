import { newEntry, type HistoryEntry } from './ledger';
import { newId } from './newId';
import type { MaterialName } from './seed/materials';
import { knownMaterials } from './seed/packageCatalog';
import type { Amounts, Package } from './seed/packages';

/** What users have told about a package, by the ids of the questions. */
export type PackageFacts = Partial<Record<string, string>>;

/** A package in a recycling bag. */
export type Scan = {
  id: string;
  owner: number;
  code: string;
  codeType: string;
  /** Null when the service doesn't know the code. */
  product: Package | null;
  /** Stands in for the product where there is none. */
  told?: PackageFacts;
  material: MaterialName;
  /** The household bag that it lies in; the user's own bag when absent. */
  groupId?: string;
  location: { type: 'Point'; coordinates: [longitude: number, latitude: number] };
  createdAt: string;
  /** The user scanned the same package before on that day: it earns XP only. */
  overLimit: boolean;
};

export const newScan = (given: Pick<Scan, 'owner' | 'code' | 'product'> & Partial<Scan>): Scan => ({
  id: newId(),
  codeType: '',
  material: given.product?.material ?? 'unknown',
  location: { type: 'Point', coordinates: [0, 0] },
  createdAt: new Date().toISOString(),
  overLimit: false,
  ...given,
});

/** Takes in what users have told about its package. */
export function applyPackageFacts(scan: Scan, told?: PackageFacts): void {
  scan.told = told;
  scan.material = knownMaterials.find((name) => name === told?.material) ?? scan.material;
}

export const SCAN_REWARD: Amounts = { points: 0, cash: 0, xp: 2 };
const FOR_AN_UNKNOWN_PACKAGE: Amounts = { points: 1, cash: 0, xp: 1 };

export function dropOffReward({ overLimit, product }: Scan): Amounts {
  const reward = product?.reward ?? FOR_AN_UNKNOWN_PACKAGE;
  return overLimit ? { ...reward, points: 0, cash: 0 } : reward;
}

export function categoryOf({ product }: Scan) {
  const { ageLimit, coupon, cashback, brand } = product ?? {};
  const item_id = coupon ?? cashback;
  if (!ageLimit && !item_id) return undefined;
  return {
    age_restriction: ageLimit,
    ...(item_id && { type: coupon ? 'COUPON' : 'CASHBACK', item_id, brand_id: brand, connectedProduct: true }),
  };
}

const row = (scan: Scan) => ({
  scan_id: scan.id,
  scan_code: scan.code,
  scan: { name: scan.product?.name ?? '-', code: scan.code },
  gpcCategory: categoryOf(scan),
});

export const scanEntry = (scan: Scan): HistoryEntry =>
  newEntry(scan.owner, 'pre_scan', { ...row(scan), ...SCAN_REWARD, date: scan.createdAt });

export const dropOffEntry = (scan: Scan, details: { receipt_id: string } & Partial<HistoryEntry>): HistoryEntry =>
  newEntry(scan.owner, 'scans', {
    ...row(scan),
    ...dropOffReward(scan),
    co2: scan.product?.co2 ?? 0,
    overLimit: scan.overLimit,
    ...details,
  });
