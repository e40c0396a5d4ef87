import { CommonActions, type ParamListBase, type TabNavigationState } from '@react-navigation/native';
import { SCANNER } from '#/core/routes';
import { createUUID } from '#/core/text/createUUID';

/** Discards the tabs out of view, which begin anew when they are next visited. Only the scanner's camera stays. */
export function discardLeftTabs({ index, routes, history, ...state }: TabNavigationState<ParamListBase>) {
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
