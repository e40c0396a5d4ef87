import type { MaterialName } from './materials';

/** A valid code that belongs to no package. */
export const UNKNOWN_CODE = '9520009900015';

export const knownMaterials = ['plastic', 'carton', 'metal', 'glass'] satisfies MaterialName[];

/** The forms of packages, with the materials that they exist in. */
export const packageTypes: Record<string, MaterialName[]> = {
  Bottle: ['plastic', 'glass'],
  Jar: ['plastic', 'glass'],
  Bag: ['plastic', 'carton'],
  Box: ['carton', 'metal'],
  Can: ['metal'],
  Tube: ['plastic', 'metal'],
};
