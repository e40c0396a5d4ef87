import type { Brand } from '#/api/records/brand';
import { actionSet } from '#/core/store/actionSet';

/*
 * What the scanner asks of features that are still to come, under the names that these will have. Nobody answers yet.
 * A feature that arrives takes its lines from here.
 */

const flag = (value: boolean) => ({ value });
const failure = (error?: unknown) => ({ error });

export const { actions: ShoppingListActions } = actionSet('ShoppingList/', {
  setActiveShoppingList: () => ({}),
  getInviteDetailsSuccess: (data: unknown) => ({ data }),
  getInviteDetailsFail: failure,
  getInviteDetailsError: failure,
  setIsVisibleInvitingPopup: flag,
  setIsVisibleErrorInvitingPopup: flag,
});

export const { actions: CharitiesActions } = actionSet('Charities/', { getCharityButtonDetails: () => ({}) });

export const selectBrands = () => (): Brand[] => [];
