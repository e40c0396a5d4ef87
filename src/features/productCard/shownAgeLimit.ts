import type { ProductScan } from './ProductScan';

/** The age that a text names for a package whose limit is on record without a number. */
const LEGAL_AGE = 18;

export const shownAgeLimit = (scan?: ProductScan): number => scan?.gpcCategory?.age_restriction || LEGAL_AGE;
