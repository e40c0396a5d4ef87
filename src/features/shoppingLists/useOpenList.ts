import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import type { Phase } from '#/core/store/phases';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions } from './shoppingListSlice';

/** Fetches a list. Whatever other list the store may hold is never given in its place. */
export function useOpenList(shoppingListId: string) {
  const dispatch = useDispatch();
  const held = useSelect(selectCurrentShoppingList);
  const list = held?._id === shoppingListId ? held : undefined;
  // The store's phase tells of the request, whichever list it was for.
  const [failedId, setFailedId] = useState<string>();
  const phase: Phase = list ? 'ready' : failedId === shoppingListId ? 'failed' : 'awaited';

  function fetchList() {
    dispatch(
      ShoppingListActions.getShoppingListById({ shoppingListId }, undefined, (refusal) => {
        if (!readRefusal(refusal).isCancelled) setFailedId(shoppingListId);
        tellRefusal(dispatch)(refusal);
      }),
    );
  }
  const fetchNow = useEffectEvent(fetchList);
  useEffect(() => void fetchNow(), [shoppingListId]);

  return {
    list,
    phase,
    fetchList() {
      setFailedId(undefined);
      fetchList();
    },
  };
}
