import { selectIsShowPackageSurvey } from '#/core/appInfo/accessLevels';
import { dayjs } from '#/core/dates/dayjs';
import { useToday } from '#/core/dates/useToday';
import { useSelect } from '#/core/store/useSelect';
import { selectRecycledTimesBaseOnHistory, selectScanCounter, selectUserCreationDate } from '#/core/user/userSelectors';
import type { ProductScan } from '#/features/productCard/ProductScan';

const RECYCLED_BEFORE = 3;
const EVERY = 50;

/** Now and then, users who are new but no beginners are asked a question. */
export function useIsSurveyDue({ allowToChange }: ProductScan): boolean {
  const isAllowed = useSelect(selectIsShowPackageSurvey);
  const recycledTimes = useSelect(selectRecycledTimesBaseOnHistory);
  const scanCounter = useSelect(selectScanCounter);
  const today = useToday();
  const created = useSelect(selectUserCreationDate) ?? undefined;
  return (
    isAllowed &&
    !allowToChange &&
    recycledTimes >= RECYCLED_BEFORE &&
    scanCounter % EVERY === 0 &&
    dayjs(created).isAfter(dayjs(today).subtract(6, 'month'))
  );
}
