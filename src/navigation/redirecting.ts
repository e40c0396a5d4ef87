import type { NavigationAction, NavigationState, Router } from '@react-navigation/native';
import type { AnyParams } from '#/core/navigation/navigationService';

export type Target = { name: string; params?: AnyParams };

/** Lets a navigator serve a request for a route that it doesn't have by way of one that leads there. */
export const redirecting =
  <State extends NavigationState>(redirect: (asked: Target, state: State) => Target | undefined) =>
  <Action extends NavigationAction>(router: Router<State, Action>): Pick<typeof router, 'getStateForAction'> => ({
    getStateForAction(state, action, options) {
      const moved = router.getStateForAction(state, action, options);
      if (moved || action.type !== 'NAVIGATE') return moved;
      const target = redirect(action.payload as Target, state);
      return target
        ? router.getStateForAction(state, { ...action, payload: { ...action.payload, ...target } }, options)
        : null;
    },
  });
