import { useDispatch } from 'react-redux';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { navigate } from '#/core/navigation/navigationService';
import { SHOPPING_LIST } from '#/core/routes';
import { useRequest } from '#/ui/useRequest';
import { ShoppingListActions } from './shoppingListSlice';

/** Joins a list, and leads to the lists. Until there is an answer the invitation is among those put off. */
export function useAcceptInvitation() {
  const dispatch = useDispatch();
  const { run, isRunning } = useRequest(ShoppingListActions.acceptInvite);

  function accept(invitation: ShoppingListInvitation) {
    dispatch(ShoppingListActions.setPostponedInviteDetails(invitation));
    void run({ shoppingListId: invitation._id })
      .then(() => navigate(SHOPPING_LIST))
      .catch(tellRefusal(dispatch));
  }
  return { accept, isRunning };
}
