import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { WidgetSpinner } from '#/features/journey/components/WidgetSpinner';
import { nextLevelOf } from '../levelState';
import { useLevelStanding } from '../useLevelStanding';
import { LevelProgress } from './LevelProgress';

export function LevelWidget() {
  const { fetched, ...standing } = useLevelStanding();
  const isHidden = useSelect(selectIsHideJourneyTab);
  if (fetched.phase === 'awaited') return <WidgetSpinner minWidth={88} />;
  if (fetched.phase === 'failed' || !nextLevelOf(standing.levels, standing.currentLevel)) return null;
  return <LevelProgress {...standing} isVisible={!isHidden} showGoToLevelsButton />;
}
