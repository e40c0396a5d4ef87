import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useFetched } from '#/core/store/useFetched';
import type { Phase } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import { isListLost } from './isListLost';
import { permissionError, selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions } from './shoppingListSlice';

/** The list, once it is there. Whatever other one the store may hold is never given in its place. */
export function useHeldList(shoppingListId: string) {
  const held = useSelect(selectCurrentShoppingList);
  return held?._id === shoppingListId ? held : undefined;
}

/** Fetches a list. */
export function useFetchedList(shoppingListId: string) {
  const dispatch = useDispatch();
  const held = useSelect(selectCurrentShoppingList);
  const list = useHeldList(shoppingListId);
  // Else the loss is that of the list before, such as one that the user has just left.
  const isLost = useSelect(permissionError) && (!held || Boolean(list));
  // The store's phase tells of the request, whichever list it was for.
  const [hasFailed, setHasFailed] = useState(false);
  const phase: Phase = list ? 'ready' : hasFailed ? 'failed' : 'awaited';

  function actionCreator() {
    setHasFailed(false);
    return ShoppingListActions.getShoppingListById({ shoppingListId }, undefined, (refusal) => {
      setHasFailed(!readRefusal(refusal).isCancelled);
      if (!isListLost(refusal)) tellRefusal(dispatch)(refusal);
    });
  }
  const { onRetry: fetchList } = useFetched(ShoppingListActions.getShoppingListById, {
    actionCreator,
    eachVisit: true,
    isOwn: true,
  });

  return { list, isLost, phase, fetchList };
}
