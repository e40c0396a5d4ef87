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
  cash?: number;
  points?: number;
  connected_points?: number;
  connectedPoints?: number;
  xp?: number;
  tickets?: number;
  feature_flags?: unknown[];
  badges?: unknown[];
  countryCode?: string[];
  country_code?: string[];
};

/** Some answers wrap the reward in `data`. */
export type RewardEntry = RewardRecord & { data?: RewardRecord };

export const countriesOf = ({ countryCode, country_code }: RewardRecord = {}): string[] =>
  countryCode ?? country_code ?? [];

type NumberField<Item> = {
  [Field in keyof Item]-?: Item[Field] extends number | undefined ? Field : never;
}[keyof Item];

/** Adds up one field; an item without it counts as 0. */
export const sumOf = <Item>(items: Item[], field: NumberField<Item>): number =>
  items.reduce((sum, item) => sum + ((item[field] as number | undefined) ?? 0), 0);
