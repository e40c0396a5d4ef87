import { act, fireEvent, screen } from '@testing-library/react-native';
import { updateAPIHeaders } from '#/api/token/updateAPIHeaders';
import { AppActions } from '#/core/app/appSlice';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { TokenActions } from '#/core/token/tokenSlice';
import { issueToken } from '#sandbox/auth';
import { weekend } from '#sandbox/seed/shoppingLists';
import { friendUser } from '#sandbox/seed/users';
import { makeStore } from '#test/makeStore';
import { renderScreen } from '#test/renderScreen';
import { serveSandbox } from '#test/serveSandbox';
import { until } from '#test/until';
import { ShoppingListActions } from '../shoppingListSlice';
import { shoppingListWatchers } from '../shoppingListWatchers';
import { ShoppingList } from './ShoppingList';

const sandbox = serveSandbox();

test('who deletes all lists gets a first one again, also after adding one by hand', async () => {
  const store = makeStore({ watchers: shoppingListWatchers() });
  updateAPIHeaders({ authorization: issueToken(sandbox.state, friendUser) });
  store.dispatch(AppActions.setIsOnline({ networkType: 'wifi' }));
  store.dispatch(TokenActions.setAuthTokenSuccess());
  store.dispatch(AppSettingsActions.setIsShoppingListTooltipSeen(true));
  renderScreen(store, <ShoppingList />);

  const names = () => sandbox.state.shoppingLists.map(({ name }) => name);
  const shows = (...lists: string[]) =>
    until(async () => {
      await act(async () => undefined);
      return lists.every((name) => screen.queryByText(name));
    });
  await shows(weekend.name);
  fireEvent.press(screen.getByText('Add shopping list'));
  fireEvent.changeText(screen.getByLabelText('Name'), 'Boat');
  fireEvent.press(screen.getByText('Save list'));
  await shows(weekend.name, 'Boat');

  for (const { id } of sandbox.state.shoppingLists) {
    await act(() => store.succeeds(ShoppingListActions.deleteShoppingList, { shoppingListId: id }));
  }
  expect(names()).toEqual([]);
  await act(async () => void store.dispatch(ShoppingListActions.getAllShoppingLists()));
  await shows('Shopping list');
  expect(names()).toEqual(['Shopping list']);
});
