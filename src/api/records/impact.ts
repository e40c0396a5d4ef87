import type { Picture } from './Picture';

/** By "global" or a country's code. */
type ByArea<Value> = { [area: string]: Value | undefined };

type Named = { name?: string; image?: Picture };

/** `date` is "YYYY-MM". */
export type RecycledMonth = { date: string; value: number };
export type PackagesMonth = { date: string; total: number; user_packages_acc: number };

/** Grams this month, and on average. Null reads "-", a missing one leaves its cell empty. */
export type MaterialWeight = { value?: number | null; valueAvg?: number | null; data?: Named };

/** A product or a brand in a top list. */
export type TopListEntry = { data?: Named; brand?: string; brand_id?: string };

/** What all users have recycled, as the service sends it. */
export type CommunityImpact = {
  updatedDate?: string;
  statistics?: {
    recycled_packages_total?: ByArea<number>;
    recycled_packages_month?: ByArea<RecycledMonth[]>;
    recycled_material_weight?: ByArea<MaterialWeight[]>;
    recycled_packages_name_month?: ByArea<TopListEntry[]>;
    recycled_packages_brand_month?: ByArea<TopListEntry[]>;
    packages_in_system?: ByArea<(Partial<PackagesMonth> & Pick<PackagesMonth, 'date'>)[]>;
  };
};

/** What the user has recycled most, as the service sends it. */
export type PersonalImpact = {
  has_data?: boolean;
  top_recycled_brand?: Named & { id?: string };
  top_recycled_product?: Named;
  top_recycled_material?: Named;
  /** The English name of a weekday. */
  top_recycled_day?: string;
  top_category_name?: string;
  charity?: Named & { points?: number; cash?: number };
};
