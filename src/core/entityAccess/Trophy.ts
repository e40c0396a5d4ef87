import type { DateInput } from '../dates/dayjs';
import type { EntityAccessRule } from './checkEntityAccess';
import type { DateRange } from './getIntervalByType';

/** What the date rules read of a challenge. */
export type Challenge = {
  trophy_type?: string;
  end_date?: string;
  range?: DateRange;
  type_interval?: string;
  user_redeem_interval?: number;
  need_to_recycle?: boolean;
};

/** A challenge with what the user has done in it. Some answers keep the challenge itself in `achievement`. */
export type Trophy = Challenge & {
  achievement?: Challenge;
  status?: string;
  achievedAt?: DateInput;
  userLevel?: number;
  recurringAmount?: number;
  extraInfo?: { level?: number; achieved_at_level_1?: DateInput };
};

export type ChallengeGroup = {
  data?: {
    challenge?: unknown;
    isChallengeBetweenStartAndEndDate?: boolean;
    show_in_list?: boolean;
    accessAndCampaign?: EntityAccessRule[];
  }[];
};
