import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { getEndDate } from '#/services/links/challengeDates';
import { isRecurring } from './challengeFacts';
import type { ChallengeRecord } from './challengesSlice';

/** The words beside a challenge's bar that tell until when it runs. */
export function useEndDateText(challenge: ChallengeRecord | undefined) {
  const format = useInLanguage(getEndDate, useThisMinute());
  if (!challenge) return false;
  const { extraInfo, checkDate, endDate, hideEndDate } = challenge;
  return format(extraInfo.completeByDate, checkDate && Boolean(endDate), endDate, isRecurring(challenge), hideEndDate);
}
