import { jointPhase } from '#/core/store/jointPhase';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrentUserXp } from '#/features/balance/balanceSelectors';
import { selectCurrentLevel, selectLevels } from './levelsSelectors';
import { LevelsActions } from './levelsSlice';

/** The table of levels, and where the user stands in it. Before both are known, everybody would stand at its foot. */
export const useLevelStanding = () => ({
  phase: jointPhase(usePhase(LevelsActions.getLevels), usePhase(LevelsActions.getUserGamificationState)),
  levels: useSelect(selectLevels),
  currentLevel: useSelect(selectCurrentLevel),
  currentUserXp: useSelect(selectCurrentUserXp) ?? 0,
});
