import { fireEvent, screen } from '@testing-library/react-native';
import type { ShoppingListInvitation } from '#/api/records/shoppingList';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { ShoppingListActions } from '../shoppingListSlice';
import { ShoppingListInvitePopup } from './ShoppingListInvitePopup';

const invitationTo = (name: string) => ({ _id: name, data: { name } }) as ShoppingListInvitation;
const weekend = invitationTo('Weekend');

test.each([
  ['Decline', weekend, null],
  ['Decline', invitationTo('Party'), [weekend]],
  ['Answer later', weekend, [weekend]],
])('%s: after an invitation was put off, and then $_id opened', async (answer, opened, left) => {
  const store = makeStore();
  store.dispatch(ShoppingListActions.setPostponedInviteDetails(weekend));
  store.dispatch(ShoppingListActions.setShoppingListInviteDetails(opened));
  await showSheet(<ShoppingListInvitePopup isVisible />, store);
  fireEvent.press(screen.getByText(answer));
  const { postponedInviteDetails, shoppingListInviteDetails } = store.getState().shoppingList;
  expect([postponedInviteDetails, shoppingListInviteDetails]).toEqual([left, null]);
});
