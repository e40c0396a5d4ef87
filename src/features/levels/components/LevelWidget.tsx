import { selectIsHideJourneyTab } from '#/core/appInfo/accessLevels';
import { useSelect } from '#/core/store/useSelect';
import { WidgetSpinner } from '#/features/journey/components/WidgetSpinner';
import { nextLevelOf } from '../levelState';
import { useLevelStanding } from '../useLevelStanding';
import { LevelProgress } from './LevelProgress';

export function LevelWidget() {
  const { phase, ...standing } = useLevelStanding();
  const isHidden = useSelect(selectIsHideJourneyTab);
  if (phase === 'awaited') return <WidgetSpinner minWidth={88} />;
  if (phase === 'failed' || !nextLevelOf(standing.levels, standing.currentLevel)) return null;
  return <LevelProgress {...standing} isVisible={!isHidden} showGoToLevelsButton />;
}
