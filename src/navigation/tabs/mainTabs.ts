import { nestedParams } from '#/core/navigation/navigationService';
import { BALANCE, DASHBOARD, JOURNEY_STACK, PROFILE_STACK, SCANNER } from '#/core/routes';
import type { Target } from '../redirecting';
import { balanceRoutes, BalanceStack } from '../stacks/BalanceStack';
import { dashboardRoutes, DashboardStack } from '../stacks/DashboardStack';
import { journeyRoutes, JourneyStack } from '../stacks/JourneyStack';
import { profileRoutes, ProfileStack } from '../stacks/ProfileStack';
import { scannerRoutes, ScannerStack } from '../stacks/ScannerStack';

export const mainTabs = {
  [SCANNER]: { component: ScannerStack, routes: scannerRoutes },
  [DASHBOARD]: { component: DashboardStack, routes: dashboardRoutes },
  [JOURNEY_STACK]: { component: JourneyStack, routes: journeyRoutes },
  [BALANCE]: { component: BalanceStack, routes: balanceRoutes },
  [PROFILE_STACK]: { component: ProfileStack, routes: profileRoutes },
};

export const firstScreenOf = (tab: string) => Object.keys(mainTabs[tab as keyof typeof mainTabs].routes)[0];

/** How the tabs lead to a route: it is one of them, or a screen of the first that has it. */
export function targetAmongTabs({ name, params }: Target): Target | undefined {
  if (Object.hasOwn(mainTabs, name)) return { name, params };
  const [tab] = Object.entries(mainTabs).find(([, { routes }]) => Object.hasOwn(routes, name)) ?? [];
  return tab === undefined ? undefined : { name: tab, params: nestedParams({ screen: name, params }) };
}
