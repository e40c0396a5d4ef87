import { dayjs } from '#/core/dates/dayjs';
import { getIntervalByType } from '#/core/entityAccess/getIntervalByType';
import type * as rules from '#/core/entityAccess/Trophy';
import type { UserInformation } from '#/core/user/accountRequests';
import type { Answer } from '../rest/Api';
import { asList, withLists } from './lists';
import { byOrder, fromDocuments, type ItemAnswer } from './normalizer';

const DAYS_NEW = 14;

/** A challenge with its dates worked out. Its other fields keep the service's names. */
export type Challenge = rules.Challenge & {
  id: string;
  system_id?: string;
  name?: string;
  order: number;
  /** It began within the last two weeks. */
  isNew: boolean;
  isChallengeBetweenStartAndEndDate: boolean;
  /** The start of its first day and the end of its last, with this device's offset. */
  start_date: string;
  end_date: string;
};

/** How many users a challenge takes, how many have joined, and whether this one has passed. */
export type TrophyStatus = { limit_user?: number; register_user?: number; passed?: boolean };

/** Where the photographed items have to be dropped off, they go into the bag under the first code. */
export type ChallengePhotoResult = { needsRecycling?: boolean; listOfValidCodes?: string[] };

/** What the user has done in a challenge. */
export type UserTrophy = Omit<rules.Trophy, 'achievement'> & { achievement: Challenge };

export type UserTrophies = Omit<UserInformation, 'trophies'> & { trophies: UserTrophy[] };

type ChallengeFields = Pick<Challenge, 'system_id' | 'name' | 'order' | 'type_interval' | 'user_redeem_interval'> & {
  start_date?: string | null;
  end_date?: string | null;
  /** The dates limit the challenge. */
  check_date?: boolean;
};

type ChallengeDocument = { _id: string; data: ChallengeFields };

type UserTrophiesDocument = Omit<UserTrophies, 'trophies'> & {
  trophies: (Omit<UserTrophy, 'achievement'> & { achievement: ChallengeFields & { system_id: string } })[];
};

export function normalizeOneTrophy({ _id, data }: ChallengeDocument, country: string): Challenge {
  const { start_date, end_date, ...rest } = data;
  const now = dayjs();
  const start = dayjs(start_date ?? now).startOf('day');
  const end = dayjs(end_date ?? now).endOf('day');
  return {
    id: _id,
    range: getIntervalByType(data.type_interval, data.user_redeem_interval, country, now, end),
    isNew: now.isBetween(start, start.add(DAYS_NEW, 'day'), 'day', '[]'),
    isChallengeBetweenStartAndEndDate: !data.check_date || now.isBetween(start, end, null, '[]'),
    start_date: start.format(),
    end_date: end.format(),
    ...rest,
  };
}

export const normalizeTrophy = fromDocuments((documents: ChallengeDocument[], country) =>
  documents.map((document) => normalizeOneTrophy(document, country)).sort(byOrder),
);

export const normalizeUserTrophies = (
  { success, meta, result }: ItemAnswer<UserTrophiesDocument>,
  country: string,
): Answer<UserTrophies> => ({
  success,
  meta,
  result: {
    ...withLists(result, 'recycleHistory', 'challengePreferences', 'permission_flags'),
    trophies: asList(result.trophies).map(({ achievement, ...trophy }) => ({
      ...trophy,
      achievement: normalizeOneTrophy({ _id: achievement.system_id, data: achievement }, country),
    })),
  },
});
