import { eventChannel } from 'redux-saga';
import { call, delay, race, take } from 'typed-redux-saga';
import { navigationRef } from '#/core/navigation/navigationService';
import { ACCEPT_TERMS, APP, DASHBOARD_RECOVER_PASSWORD_NEW } from '#/core/routes';

/** So long a link waits for anything. Later the user is doing something else, and would be torn away from it. */
export const LINK_TIMEOUT = 10000;

function shownRoot() {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index]?.name;
}

/** Terms may be read at leisure, and a new password thought of. */
const AT_LEISURE: (string | undefined)[] = [ACCEPT_TERMS, DASHBOARD_RECOVER_PASSWORD_NEW];

/** After signing in, and after new terms, the user comes to the app in a moment. False when that doesn't happen. */
export function* waitForAppRoute() {
  if (shownRoot() === APP) return true;
  const moves = yield* call(() =>
    eventChannel<string>((tell) => navigationRef.addListener('state', () => tell('moved'))),
  );
  try {
    while (shownRoot() !== APP) {
      const { late } = yield* race({ moved: take(moves), late: delay(LINK_TIMEOUT) });
      if (late && !AT_LEISURE.includes(shownRoot())) return false;
    }
    return true;
  } finally {
    moves.close();
  }
}
