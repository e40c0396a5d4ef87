import { configureStore, Tuple } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import { inStore } from '#test/renderIn';
import { refusedWith, stateAfter } from '#test/stateAfter';
import { ShoppingListActions as Actions } from './shoppingListSlice';
import { useFetchedList } from './useFetchedList';

test.each([
  ['left', true],
  ['next', false],
])('the loss of one list is not told of another (%s)', (id, isLost) => {
  const state = stateAfter(
    Actions.setShoppingList({ _id: 'left', data: { name: 'Left', members: [] } }),
    Actions.getShoppingListByIdError(refusedWith({ error_code: 'shoppingList_not_owned' })),
  );
  const store = configureStore({ reducer: () => state, middleware: () => new Tuple() });
  const { result } = renderHook(() => useFetchedList(id), inStore(store));
  expect(result.current.isLost).toBe(isLost);
});
