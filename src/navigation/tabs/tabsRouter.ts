import type { NavigationAction, ParamListBase, Router, TabNavigationState } from '@react-navigation/native';
import { forgetScrollAndTab } from '#/ui/layout/useKeptScroll';
import { redirecting, type Target } from '../redirecting';
import { firstScreenOf, targetAmongTabs } from './mainTabs';
import { markFromAnotherTab } from './wayBack';

type State = TabNavigationState<ParamListBase>;

const atFirstScreen = ({ state, ...route }: State['routes'][number]) => ({
  ...route,
  state: state && { ...state, index: 0, routes: state.routes.slice(0, 1) },
});

/** Only who goes back to a tab finds its first screen as it was left. */
function forgetScrollOfOpenedTab(moved: State, before: State) {
  const tab = moved.routes[moved.index]!;
  if (tab.key !== before.routes[before.index]!.key) forgetScrollAndTab(firstScreenOf(tab.name));
}

/** Whoever asks for a tab by its name alone, as a link does, gets its first screen, also when the tab is in view. */
export const tabsRouter = <Action extends NavigationAction>(router: Router<State, Action>) => {
  const { getStateForAction } = redirecting<State>(targetAmongTabs)(router);
  /** Who has come from another tab may have been there since, which leaves no tab to go back to. */
  function goBackWithin(state: State) {
    const { key, state: screens } = state.routes[state.index]!;
    if (!screens?.index) return null;
    return { ...state, routes: state.routes.map((tab) => (tab.key === key ? atFirstScreen(tab) : tab)) };
  }
  return {
    getStateForAction: ((state, action, options) => {
      const moved = getStateForAction(state, action, options) as State | null;
      if (!moved && action.type === 'GO_BACK') return goBackWithin(state);
      if (moved && action.type !== 'GO_BACK') forgetScrollOfOpenedTab(moved, state);
      if (!moved || action.type !== 'NAVIGATE') return moved;
      const { name, params } = action.payload as Target;
      const open = (tab: State['routes'][number], before?: typeof tab) => {
        if (moved.index === state.index) return name === tab.name && !params?.screen ? atFirstScreen(tab) : tab;
        // Parameters that the tab has kept would be followed once more.
        return tab.params === before?.params ? tab : markFromAnotherTab(tab);
      };
      const routes = moved.routes.map((tab, index) => (index === moved.index ? open(tab, state.routes[index]) : tab));
      return { ...moved, routes };
    }) as typeof getStateForAction,
  };
};
