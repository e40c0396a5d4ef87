import { orNull } from './lists';
import { fromDocuments, type RecordOf } from './normalizer';

type Entry = {
  id: string;
  /** Null: never again. */
  date?: string | null;
  redeemsLeft?: number;
  status?: string;
  sold_out?: boolean;
  tags?: { few_left?: boolean; expires_soon?: boolean } | null;
};

const toNextPossibleRedeem = (entry: Entry) => ({
  date: orNull(entry, 'date'),
  redeemsLeft: entry.redeemsLeft,
  status: entry.status,
  soldOut: entry.sold_out,
  fewLeft: entry.tags?.few_left,
  expiresSoon: entry.tags?.expires_soon,
});

/** When the user can take a coupon again. */
export type NextPossibleRedeem = RecordOf<typeof toNextPossibleRedeem>;

/** By the coupon's id. One without an entry has no restriction. */
export type NextPossibleRedeems = { [voucherId: string]: NextPossibleRedeem | undefined };

export const normalizeNextPossibleRedeems = fromDocuments((entries: Entry[]): NextPossibleRedeems =>
  Object.fromEntries(entries.map((entry) => [entry.id, toNextPossibleRedeem(entry)])),
);
