import { useSelect } from '#/core/store/useSelect';
import { selectCurrentUserXp } from '#/features/balance/balanceSelectors';
import { selectCurrentLevel, selectLevels } from './levelsSelectors';

/** The table of levels, and where the user stands in it. */
export const useLevelStanding = () => ({
  levels: useSelect(selectLevels),
  currentLevel: useSelect(selectCurrentLevel),
  currentUserXp: useSelect(selectCurrentUserXp) ?? 0,
});
