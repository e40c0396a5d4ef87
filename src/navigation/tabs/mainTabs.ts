import { within } from '#/core/navigation/navigationService';
import { BALANCE, DASHBOARD, JOURNEY_STACK, PROFILE_STACK, SCANNER } from '#/core/routes';
import type { Target } from '../redirecting';
import { balanceRoutes, BalanceStack } from '../stacks/BalanceStack';
import { dashboardRoutes, DashboardStack } from '../stacks/DashboardStack';
import { journeyRoutes, JourneyStack } from '../stacks/JourneyStack';
import { profileRoutes, ProfileStack } from '../stacks/ProfileStack';
import { scannerRoutes, ScannerStack } from '../stacks/ScannerStack';

export const mainTabs = [
  { name: SCANNER, component: ScannerStack, routes: scannerRoutes },
  { name: DASHBOARD, component: DashboardStack, routes: dashboardRoutes },
  { name: JOURNEY_STACK, component: JourneyStack, routes: journeyRoutes },
  { name: BALANCE, component: BalanceStack, routes: balanceRoutes },
  { name: PROFILE_STACK, component: ProfileStack, routes: profileRoutes },
];

/** How the tabs lead to a route: it is one of them, or a screen of the first that has it. */
export function targetAmongTabs({ name, params }: Target): Target | undefined {
  const tab = mainTabs.find((each) => each.name === name || each.routes.some((route) => route.name === name));
  if (!tab || tab.name === name) return tab && { name, params };
  return { name: tab.name, params: within({ screen: name, params }) };
}
