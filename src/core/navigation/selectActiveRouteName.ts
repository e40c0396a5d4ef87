import { navigationRef } from './navigationService';

/** The screen in view, read like a store selector. It keeps no memo: the route changes without the store. */
export const selectActiveRouteName = () => (): string | undefined =>
  navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined;

/** Hears of every move, until the answer is called. */
export const subscribeToRoute = (listener: () => void) => navigationRef.addListener('state', listener);
