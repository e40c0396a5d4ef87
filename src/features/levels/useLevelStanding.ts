import { joinFetched, useFetched } from '#/core/store/useFetched';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrentUserXp } from '#/features/balance/balanceSelectors';
import { selectCurrentLevel, selectLevels } from './levelsSelectors';
import { LevelsActions } from './levelsSlice';

/** The table of levels, and where the user stands in it. Before both are known, everybody would stand at its foot. */
export function useLevelStanding() {
  const currentLevel = useSelect(selectCurrentLevel);
  const state = useFetched(LevelsActions.getUserGamificationState);
  // The user's state brings the table with it.
  const isOn = state.phase === 'ready';
  const actionCreator = () => LevelsActions.getLevels({ currentLevel });
  return {
    fetched: joinFetched(state, useFetched(LevelsActions.getLevels, { actionCreator, isOn })),
    levels: useSelect(selectLevels),
    currentLevel,
    currentUserXp: useSelect(selectCurrentUserXp) ?? 0,
  };
}
