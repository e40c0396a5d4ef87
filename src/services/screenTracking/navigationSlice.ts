import type { Reducer } from '@reduxjs/toolkit';
import { actionSet } from '#/core/store/actionSet';
import { on, sliceReducer } from '#/core/store/sliceReducer';

/** The tree of routes as it stands after a move. */
type NavigationTree = Record<string, unknown>;
type NavigationState = NavigationTree | null;

const move = (params?: Record<string, unknown>, currentState?: NavigationTree) => ({ params, currentState });

/** Moves of a navigator that reports to the store. The app's own container reports to the app root instead. */
export const { actions: NavigationActions, types: NavigationTypes } = actionSet('Navigation/', {
  back: move,
  init: move,
  navigate: move,
  setParams: move,
  pop: move,
  popToTop: move,
  push: move,
  reset: move,
  replace: move,
  completeTransition: move,
  openDrawer: move,
  closeDrawer: move,
  toggleDrawer: move,
  drawerOpened: move,
  drawerClosed: move,
});

export const updateNavigationState = (
  state: NavigationState,
  { currentState }: { currentState?: NavigationTree },
): NavigationState => ({ ...state, ...currentState });

export const navigationReducer: Reducer<NavigationState> = sliceReducer<NavigationState>(
  null,
  on(Object.values(NavigationActions), updateNavigationState),
);
