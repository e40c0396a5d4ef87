import { listOf } from './normalizer';
import type { Picture } from './Picture';

/** An organisation that takes donations, as the service sends it. */
export type Charity = {
  _id: string;
  id?: string;
  name: string;
  email: string;
  type?: string;
  disabled?: boolean;
  description?: string;
  homepage?: string;
  phone?: string;
  /** Its logo, and the banner behind it. */
  picture?: Picture;
  preview_logo?: Picture;
  /** Its numbers in the Swedish register and payment services. */
  orgNr?: string;
  pg?: string;
  bg?: string;
  swish?: string;
  sms?: string;
};

export const normalizeCharities = listOf((charity: Charity) => charity);
