import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { WidgetSpinner } from '#/features/journey/components/WidgetSpinner';
import { selectLoading } from '../levelsSelectors';
import { nextLevelOf } from '../levelState';
import { useLevelStanding } from '../useLevelStanding';
import { LevelProgress } from './LevelProgress';

export function LevelWidget() {
  const standing = useLevelStanding();
  const isLoading = useSelect(selectLoading);
  const isHidden = useSelect(selectIsHideJourneyTab);
  if (isLoading) return <WidgetSpinner minWidth={88} />;
  if (!nextLevelOf(standing.levels, standing.currentLevel)) return null;
  return <LevelProgress {...standing} isVisible={!isHidden} showGoToLevelsButton />;
}
