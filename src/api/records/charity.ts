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

/** Coins that all users raise together for one charity. */
export type CharityCampaign = {
  _id: string;
  name?: string;
  active?: boolean;
  /** In Coins. */
  goal?: number;
  end_date?: string;
  statistics?: { donated_points?: number; unique_donators?: number; my_donated_points?: number };
  company?: { name?: string; email?: string; logo?: Picture };
  thumbnail_image?: Picture;
  background_image?: Picture;
  /** Where its card shows: "recycling_receipt", "impact". */
  sections_visible?: string[];
  long_description?: string;
  web_link_for_button?: string;
  web_button_type?: string;
  web_button_label?: string;
};

/** Without data while no campaign is on. */
export type CampaignAnswer = { _id: string; data?: Omit<CharityCampaign, '_id'> | null } | null | undefined;

export const normalizeCharities = listOf((charity: Charity) => charity);
