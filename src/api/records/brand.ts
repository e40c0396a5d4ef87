import { entityRules, type ServedRules } from './entityRules';
import { asList, type ServedList } from './lists';
import { listOf, type RecordOf, type ServerDocument } from './normalizer';
import type { Picture } from './Picture';

/** A kind of package that the brand pays a deposit for. */
export type BrandPackageType = {
  id: string;
  name?: string;
  price?: number;
  points?: number;
  currency?: string;
  /** An amount or a text: that there is one is all that counts. */
  charity_reward?: unknown;
};

export type ContentLink = { web_button_type?: string; web_button_label?: string; web_link_for_button?: string };

/** What a brand says about a package. */
export type InstructionText = ContentLink & { title?: string; name?: string };

/** Texts by language code. */
export type LocalTexts = { [language: string]: InstructionText | undefined };

/** Fields that keep the service's names. */
type BrandFields = {
  name: string;
  description?: string;
  webSiteUrl?: string;
  webSiteUrlTitle?: string;
  /** Names its packages, in one text. */
  recyclable_packages?: string;
  code_categories?: { data?: { type_interval?: string; interval_user_scans_limit?: number } }[] | null;
  image?: Picture;
  background_image?: Picture;
  /** It works with the service. */
  connected?: boolean;
  showOnPartner?: boolean;
  showOnRecyclable?: boolean;
  showOnProductCard?: boolean;
  /** Its packages can be scanned by photo. */
  supportBarcodeless?: boolean;
};

type PackageTypeDocument = { _id: string; data?: object; meta?: object };

type BrandDocument = ServerDocument<
  BrandFields & {
    accessAndCampaign?: ServedRules;
    how_it_works?: { package_name?: string; description?: string; text_line1_url?: string };
    packageInstructions?: ServedList<{ id: string; local: LocalTexts }>;
    package_types?: ServedList<PackageTypeDocument>;
  }
>;

const toPackageType = ({ _id, meta, data, ...rest }: PackageTypeDocument): BrandPackageType => ({
  id: _id,
  ...meta,
  ...data,
  ...rest,
});

function toBrand({ _id, data }: BrandDocument) {
  const { accessAndCampaign, how_it_works, packageInstructions, package_types, ...rest } = data;
  return {
    id: _id,
    accessAndCampaign: entityRules(accessAndCampaign),
    howItWorks: how_it_works,
    /** How to recycle its packages, by the instruction's id. */
    packageInstructions: Object.fromEntries(asList(packageInstructions).map(({ id, local }) => [id, local])),
    packageTypes: asList(package_types).map(toPackageType),
    ...rest,
  };
}

export type Brand = RecordOf<typeof toBrand>;

export const normalizeBrands = listOf(toBrand);
