import type { CharityCampaign } from '#/api/records/charity';
import { useThisMinute } from '#/core/dates/useToday';
import { useInLanguage } from '#/core/locale/useInLanguage';
import { ProgressBarWithStat } from '#/features/challenges/components/ProgressBarWithStat';
import { getEndDate } from '#/services/links/challengeDates';

/** The Coins raised so far, and the campaign's last day. Not every campaign has a goal. */
export function CampaignProgress({ campaign: { goal, statistics, end_date } }: { campaign: CharityCampaign }) {
  const formatEndDate = useInLanguage(getEndDate, useThisMinute());
  if (!goal) return null;
  return (
    <ProgressBarWithStat
      goal={goal}
      result={statistics?.donated_points ?? 0}
      shouldShowRealResult
      isEndDate={formatEndDate(null, Boolean(end_date), end_date, false)}
    />
  );
}
