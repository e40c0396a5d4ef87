import type { ScannedPackage } from '#/features/scanner/normalizeScanData';

/** A package as a card gets it. The bag, a fresh scan and a refusal each leave some fields out. */
export type ProductScan = Partial<ScannedPackage>;

export type ReviewField = NonNullable<ProductScan['packageReviewFields']>[number];
