import type { NavigationAction, ParamListBase, Router, TabNavigationState } from '@react-navigation/native';
import { redirecting, type Target } from '../redirecting';
import { targetAmongTabs } from './mainTabs';

type State = TabNavigationState<ParamListBase>;

const atFirstScreen = ({ state, ...route }: State['routes'][number]) => ({
  ...route,
  state: state && { ...state, index: 0, routes: state.routes.slice(0, 1) },
});

/** Whoever asks for a tab by its name alone, as a link does, gets its first screen, also when the tab is in view. */
export const tabsRouter = <Action extends NavigationAction>(router: Router<State, Action>) => {
  const { getStateForAction } = redirecting<State>(targetAmongTabs)(router);
  return {
    getStateForAction: ((state, action, options) => {
      const moved = getStateForAction(state, action, options) as State | null;
      const { name, params } = (action.type === 'NAVIGATE' ? action.payload : {}) as Partial<Target>;
      if (!moved || params?.screen || name !== state.routes[state.index]?.name) return moved;
      return { ...moved, routes: moved.routes.map((route) => (route.name === name ? atFirstScreen(route) : route)) };
    }) as typeof getStateForAction,
  };
};
