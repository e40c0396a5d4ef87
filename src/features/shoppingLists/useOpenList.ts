import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { useSelect } from '#/core/store/useSelect';
import { selectCurrentShoppingList } from './shoppingListSelectors';
import { ShoppingListActions } from './shoppingListSlice';

/** Fetches a list. Whatever other list the store may hold is never given in its place. */
export function useOpenList(shoppingListId: string) {
  const dispatch = useDispatch();
  const held = useSelect(selectCurrentShoppingList);
  const [hasFailed, setHasFailed] = useState(false);

  const fetchList = () =>
    dispatch(
      ShoppingListActions.getShoppingListById(
        { shoppingListId },
        () => setHasFailed(false),
        (refusal) => {
          setHasFailed(!readRefusal(refusal).isCancelled);
          tellRefusal(dispatch)(refusal);
        },
      ),
    );
  const fetchNow = useEffectEvent(fetchList);
  useEffect(() => void fetchNow(), [shoppingListId]);

  return { list: held?._id === shoppingListId ? held : undefined, hasFailed, fetchList };
}
