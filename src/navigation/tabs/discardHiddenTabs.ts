import {
  CommonActions,
  StackActions,
  type NavigationProp,
  type ParamListBase,
  type TabNavigationState,
} from '@react-navigation/native';
import { SCANNER } from '#/core/routes';
import { createUUID } from '#/core/text/createUUID';

type TabsState = TabNavigationState<ParamListBase>;
type Tabs = Pick<NavigationProp<ParamListBase, string, undefined, TabsState>, 'dispatch' | 'getState'>;

function renewHiddenTabs({ index, routes, history, ...state }: TabsState) {
  const kept = (name: string) => name === SCANNER || name === routes[index]?.name;
  const renewed = routes.map((route) => (kept(route.name) ? route : { name: route.name, key: createUUID() }));
  const newKey = (key: string) => renewed[routes.findIndex((route) => route.key === key)]?.key ?? key;
  return CommonActions.reset({
    ...state,
    index,
    routes: renewed,
    history: history.map((visit) => ({ ...visit, key: newKey(visit.key) })),
  });
}

/**
 * Discards the tabs out of view, which begin anew when they are next visited. Only the scanner's camera stays.
 * The navigator's `popToTopOnBlur` would also empty a tab that a link has led back into during the fade.
 */
export function discardHiddenTabs(tabs: Tabs) {
  const { index, routes } = tabs.getState();
  const hiddenScanner = routes.find(({ name }, place) => name === SCANNER && place !== index)?.state;
  if (hiddenScanner?.key && hiddenScanner.index)
    tabs.dispatch({ ...StackActions.popToTop(), target: hiddenScanner.key });
  tabs.dispatch(renewHiddenTabs);
}
