import type { Answer } from '../rest/Api';
import { orNull } from './lists';
import { onList, type ListAnswer } from './normalizer';

/** When the user can take a coupon again. */
export type NextPossibleRedeem = {
  /** Null: never again. */
  date?: string | null;
  redeemsLeft?: number;
  status?: string;
  soldOut?: boolean;
  fewLeft?: boolean;
  expiresSoon?: boolean;
};

/** By the coupon's id. One without an entry has no restriction. */
export type NextPossibleRedeems = { [voucherId: string]: NextPossibleRedeem | undefined };

type Entry = Pick<NextPossibleRedeem, 'date' | 'redeemsLeft' | 'status'> & {
  id: string;
  sold_out?: boolean;
  tags?: { few_left?: boolean; expires_soon?: boolean } | null;
};

const toNextPossibleRedeem = (entry: Entry): NextPossibleRedeem => ({
  date: orNull(entry, 'date'),
  redeemsLeft: entry.redeemsLeft,
  status: entry.status,
  soldOut: entry.sold_out,
  fewLeft: entry.tags?.few_left,
  expiresSoon: entry.tags?.expires_soon,
});

export const normalizeNextPossibleRedeems = onList(
  ({ success, meta, results }: ListAnswer<Entry>): Answer<NextPossibleRedeems> => ({
    success,
    meta,
    result: Object.fromEntries(results.map((entry) => [entry.id, toNextPossibleRedeem(entry)])),
  }),
);
