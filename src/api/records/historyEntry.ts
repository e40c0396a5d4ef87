import { transactionTypes } from '#/core/constants';
import type { Answer } from '../rest/Api';
import { orNull, withLists } from './lists';
import { fromListAnswer, type ListAnswer } from './normalizer';

/** What the user gained or spent with one event. */
export type HistoryAmounts = { points?: number; cash?: number; xp?: number; co2?: number };

type Streak = { type?: string; streak_in_row?: number };

/** One event in the user's history. Its `type` says which of the other fields it carries. */
export type HistoryEntry = HistoryAmounts & {
  id: string;
  type: string;
  subtype?: string;
  date: string;
  currency?: string;
  rate?: number;
  /** Payments: the other party. */
  to?: string;
  from?: string;
  scan_id?: string;
  /** Null: the package has none. */
  scan_code?: string | null;
  scan?: { name?: string; code?: string };
  gpcCategory?: { age_restriction?: number };
  voucher?: { title?: string };
  package_name?: string;
  package?: { code?: string };
  /** What each piece of package data earned, one field a record. */
  rewards_details: Record<string, HistoryAmounts>[];
  achievement_id?: string;
  achievement?: { name?: string };
  extra_challenge_information?: {
    image_recycling_id?: string;
    reward_per_item?: boolean;
    items_count?: number;
    listOfValidCodes: string[];
  };
  mission_counter?: number;
  extra?: Streak;
  streak_extra_data?: Streak;
  user_streak_id?: string;
  lottery_name?: string;
  money_voucher_exchange_limit?: number;
};

/** An entry that only notes a new limit for money vouchers is no event for the user. */
const isLimitChange = ({ type, cash, points, money_voucher_exchange_limit }: HistoryEntry) =>
  type === transactionTypes.SYSTEM && cash === 0 && points === 0 && money_voucher_exchange_limit !== 0;

const toEntry = ({ extra_challenge_information: challenge, ...entry }: HistoryEntry): HistoryEntry => ({
  ...withLists(entry, 'rewards_details'),
  scan_code: orNull(entry, 'scan_code'),
  ...(challenge && { extra_challenge_information: withLists(challenge, 'listOfValidCodes') }),
});

export const normalizeHistory = fromListAnswer(
  ({ success, meta, serverDateTime, results }: ListAnswer<HistoryEntry>): Answer<HistoryEntry[]> => ({
    success,
    meta,
    serverDateTime,
    result: results.filter((entry) => !isLimitChange(entry)).map(toEntry),
  }),
);
