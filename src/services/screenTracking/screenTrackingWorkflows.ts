import { call, put, select } from 'typed-redux-saga';
import { AnalyticsActions } from '#/core/analytics/analyticsSlice';
import { selectActiveRouteName } from '#/core/navigation/selectActiveRouteName';
import { every, outlivingLogout } from '#/core/workflow/watch';
import { AnalyticsService } from '../analytics/AnalyticsService';
import { selectTrackingScreen } from '../analytics/analyticsSelectors';
import { NavigationActions } from './navigationSlice';
import { reportNavigation } from './reportNavigation';

/** Reports the move, then times the new screen instead of the old one. */
export function* onNavigateAnalytics({ params }: Pick<ReturnType<typeof NavigationActions.navigate>, 'params'>) {
  const route = yield* select(selectActiveRouteName());
  if (!route) return;
  yield* call(reportNavigation, route, params);
  if (!AnalyticsService.getIsIdentified()) return;

  const previous = yield* select(selectTrackingScreen());
  if (previous) yield* call(AnalyticsService.trackScreen, previous, false);
  yield* call(AnalyticsService.trackScreen, route, true);
  yield* put(AnalyticsActions.setTrackingScreen(route));
}

/** Ends the timing of the screen when the app leaves the foreground, and begins it again on its return. */
export function* toggleScreenTracking(start: boolean) {
  const screen = yield* select(selectTrackingScreen());
  yield* call(AnalyticsService.trackScreen, screen, start);
}

export const screenTrackingWatchers = () => [outlivingLogout(every(NavigationActions.navigate, onNavigateAnalytics))];
