import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { isListLost } from './isListLost';
import { ShoppingListActions } from './shoppingListSlice';

/** For a screen that adds to a list: `showIfLost` tells whether a refusal means that the list is lost, and opens `popup`. */
export function useLostList() {
  const dispatch = useDispatch();
  const [isVisible, setIsVisible] = useState(false);
  return {
    popup: { isVisible, close: () => setIsVisible(false) },
    showIfLost(refusal: unknown) {
      if (!isListLost(refusal)) return false;
      setIsVisible(true);
      dispatch(ShoppingListActions.getAllShoppingLists());
      return true;
    },
  };
}
