/** What a user gets, summed for one market. */
export type RewardScheme = {
  cash: number;
  points: number;
  connectedPoints: number;
  xp: number;
  tickets: number;
  /** The markets it is meant for; an empty list means all. */
  countryCode: string[];
  featureFlags?: unknown[];
  badges?: unknown[];
};

/** A reward as the server sends it, for the markets of its country list. */
export type RewardRecord = {
  cash?: number | null;
  cashFloat?: number | null;
  points?: number | null;
  connected_points?: number | null;
  connectedPoints?: number | null;
  xp?: number | null;
  tickets?: number | null;
  feature_flags?: unknown[] | null;
  badges?: unknown[] | null;
  countryCode?: string[] | null;
  country_code?: string[] | null;
};

/** Some answers wrap the reward in `data`. */
export type RewardEntry = RewardRecord & { data?: RewardRecord | null };

export const countriesOf = (reward?: RewardRecord | null): string[] =>
  reward?.countryCode ?? reward?.country_code ?? [];

type NumberField<Item> = {
  [Field in keyof Item]-?: Item[Field] extends number | null | undefined ? Field : never;
}[keyof Item];

/** Adds up one field; an item without it counts as 0. */
export const sumOf = <Item>(items: Item[], field: NumberField<Item>): number =>
  items.reduce((sum, item) => sum + ((item[field] as number | null | undefined) ?? 0), 0);
