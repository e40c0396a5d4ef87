import { useDispatch } from 'react-redux';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { ShoppingListActions } from './shoppingListSlice';

/** An invitation whose acceptance gets no answer is kept among those put off. */
export function useAcceptInvitation() {
  const dispatch = useDispatch();
  return (invitation: ShoppingListInvitation) =>
    dispatch(
      ShoppingListActions.acceptInvite({ shoppingListId: invitation._id }, undefined, (refusal) => {
        if (readRefusal(refusal).isCancelled) return;
        dispatch(ShoppingListActions.setPostponedInviteDetails(invitation));
        tellRefusal(dispatch)(refusal);
      }),
    );
}
