import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { navigateByName } from '#/core/navigation/navigationService';

export type StackNavigation = StackNavigationProp<ParamListBase>;

/** Shows the route with no verification screen left behind, also when it is the very tab or app that holds them. */
export function returnTo(route: string, stack: StackNavigation) {
  if (!stack.getState().routes.some(({ name }) => name === route)) stack.popToTop();
  navigateByName(route);
}
