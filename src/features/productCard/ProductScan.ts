import type { ScanRecord } from '#/api/records/scan';

/** A package as a card gets it. The bag, a fresh scan and a refusal each leave some fields out. */
export type ProductScan = Partial<ScanRecord> & {
  /** How many equal packages one photo has shown; the value is that of all. */
  sameMultiItems?: number;
};

export type ReviewField = NonNullable<ProductScan['packageReviewFields']>[number];
