import { selectIsShowBrazeContentCardRewards } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { BrazeContentCard } from './BrazeContentCard';

/** The marketing cards of a tab of the rewards store, in the markets that have them. */
export function RewardsContentCards({ place }: { place: string }) {
  return useSelect(selectIsShowBrazeContentCardRewards) ? <BrazeContentCard place={place} /> : null;
}
