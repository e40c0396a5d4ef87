import { dayjs, type DateInput } from '#/core/dates/dayjs';
import { formatDateMMMMD } from '#/core/dates/formatDate';
import { serviceTime } from '#/core/time/serviceClock';
import messages, { formatMessage } from '#/i18n/messages';
import { toCapitals } from '#/i18n/toCapitals';

/** The line that tells until when a challenge or campaign lasts, or false when it has none. */
export function getEndDate(
  completeByDate: DateInput,
  checkDate: boolean,
  endDate: DateInput,
  isRecurring: boolean,
  hideEndDate = false,
): string | false {
  const { challenge, dashboard, scannerReceipt } = messages.app;
  if (hideEndDate) return false;
  if (completeByDate && isRecurring) {
    return `${formatMessage(challenge.recurring.completeBy.text)} ${formatDateMMMMD(completeByDate)}`;
  }
  if (!checkDate || isRecurring) return false;
  const word = dayjs(endDate).isBefore(serviceTime())
    ? scannerReceipt.charityButton.ended
    : dashboard.challenges.endDate;
  return `${toCapitals(formatMessage(word))} ${formatDateMMMMD(endDate)}`;
}

export const isChallengeCompleted = (challenge?: { extraInfo?: { challengeStatus?: string } | null } | null): boolean =>
  challenge?.extraInfo?.challengeStatus === 'SUCCESS';
