import { navigate, navigationRef } from '#/core/navigation/navigationService';
import { SCANNER_INIT, STATIONS } from '#/core/routes';

type State = { routes: { name: string; state?: State }[] };

const holdsMap = (state?: State): boolean =>
  Boolean(state?.routes.some((route) => route.name === STATIONS || holdsMap(route.state)));

/** Closes all steps, back to the map if they lie on it. */
export const leaveWizard = () => navigate(holdsMap(navigationRef.getRootState()) ? STATIONS : SCANNER_INIT);
