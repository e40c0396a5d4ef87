import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { nextLevelOf } from '../levelState';
import { useLevelStanding } from '../useLevelStanding';
import { LevelProgress } from './LevelProgress';

export function CurrentLevelHeaderProgress() {
  const standing = useLevelStanding();
  const isHidden = useSelect(selectIsHideJourneyTab);
  if (!nextLevelOf(standing.levels, standing.currentLevel)) return null;
  return <LevelProgress {...standing} isVisible={!isHidden} showStats marginRight />;
}
