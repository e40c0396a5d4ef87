import { navigationRef, setCurrentRoute, type CurrentRoute } from '#/core/navigation/navigationService';
import { reportNavigation } from '#/services/screenTracking/reportNavigation';

let previousName: string | undefined;

/** Runs on every change of the navigation's state; reports the route when it is another one. */
export function trackRoute() {
  const route = navigationRef.getCurrentRoute() as CurrentRoute | undefined;
  // A crash takes the navigators away, and its report names the route that they had.
  if (route) setCurrentRoute(route);
  if (route && route.name !== previousName) void reportNavigation(route.name, route.params);
  previousName = route?.name;
}
