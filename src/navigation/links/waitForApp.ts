import { eventChannel } from 'redux-saga';
import { call, delay, race, take } from 'typed-redux-saga';
import { navigationRef } from '#/core/navigation/navigationService';
import { APP } from '#/core/routes';
import { PATIENCE } from './waitForOutcome';

function isAppShown() {
  const root = navigationRef.isReady() ? navigationRef.getRootState() : undefined;
  return root?.routes[root.index]?.name === APP;
}

/** After signing in, and after new terms, the user comes to the app in a moment. False when that doesn't happen. */
export function* waitForApp() {
  if (isAppShown()) return true;
  const moves = yield* call(() =>
    eventChannel<string>((tell) => navigationRef.addListener('state', () => tell('moved'))),
  );
  try {
    while (!isAppShown()) {
      const { late } = yield* race({ moved: take(moves), late: delay(PATIENCE) });
      if (late) return false;
    }
    return true;
  } finally {
    moves.close();
  }
}
