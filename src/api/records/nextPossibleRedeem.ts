import type { ApiEnvelope } from '../rest/Api';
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

const toNextPossibleRedeem = ({ date, redeemsLeft, status, sold_out, tags }: Entry): NextPossibleRedeem => ({
  date,
  redeemsLeft,
  status,
  soldOut: sold_out,
  fewLeft: tags?.few_left,
  expiresSoon: tags?.expires_soon,
});

export const normalizeNextPossibleRedeems = onList(
  ({ success, meta, results }: ListAnswer<Entry>): ApiEnvelope<NextPossibleRedeems> => ({
    success,
    meta,
    result: Object.fromEntries(results.map((entry) => [entry.id, toNextPossibleRedeem(entry)])),
  }),
);
