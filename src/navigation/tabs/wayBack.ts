import type { NavigationAction, ParamListBase, Route, Router, StackNavigationState } from '@react-navigation/native';
import { placeOf } from '#/core/navigation/navigationService';

/** Travels as the route's `path`, which nothing else uses, and so reaches neither the screen nor the reports. */
const FROM_ANOTHER_TAB = 'from another tab';

type TabRoute = Route<string, { screen?: string } | undefined>;

/** For the route of a tab that is opened on one of its screens from another tab. */
export const markFromAnotherTab = <One extends TabRoute>(tab: One): One =>
  tab.params?.screen ? { ...tab, params: { ...tab.params, path: FROM_ANOTHER_TAB } } : tab;

export const cameFromAnotherTab = ({ path }: { path?: string }) => path === FROM_ANOTHER_TAB;

type State = StackNavigationState<ParamListBase>;

/** Whoever has come to a screen from another tab goes back there, and not to what lies below. */
export const stackRouter = <Action extends NavigationAction>(router: Router<State, Action>) => ({
  getStateForAction: ((state, action, options) => {
    if (cameFromAnotherTab(state.routes[state.index]!)) {
      if (action.type === 'GO_BACK') return null;
      // The stack's own, after a swipe, which its listener takes to the other tab.
      if (action.type === 'POP' && action.target) return state;
    }
    const moved = router.getStateForAction(state, action, options);
    if (action.type !== 'REPLACE' || !moved) return moved;
    // What takes a screen's place, also below others, leads back where that did.
    const routes = moved.routes.map((route, index) => {
      const before = state.routes[index]!;
      return route.key === before.key ? route : { ...route, path: before.path, place: placeOf(before) };
    });
    return { ...moved, routes };
  }) as typeof router.getStateForAction,
});
