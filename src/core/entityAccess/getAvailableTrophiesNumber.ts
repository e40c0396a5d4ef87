import { checkEntityAccess, type UserAge } from './checkEntityAccess';
import type { ChallengeGroup } from './Trophy';

/** How many challenges of all groups the user finds in the list. */
export const getAvailableTrophiesNumber = (
  groups: (ChallengeGroup | null | undefined)[] | null | undefined,
  userId: number,
  age: UserAge,
): number =>
  (groups ?? [])
    .flatMap((group) => group?.data ?? [])
    .filter(
      (item) =>
        item.challenge &&
        item.isChallengeBetweenStartAndEndDate &&
        item.show_in_list &&
        checkEntityAccess(item.accessAndCampaign, userId, age),
    ).length;
