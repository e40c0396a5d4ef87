import { act, fireEvent, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { ShoppingListProduct } from '#/api/records/shoppingList';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { alert } from '#/platform/alert';
import { makeStore, recordActions } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { ProductPicture } from '../components/ProductPicture';
import { groupProducts } from '../productGroups';
import { ShoppingListActions } from '../shoppingListSlice';
import { ShoppingProductList } from './ShoppingProductList';

jest.mock('@react-navigation/native', () => {
  const navigation = { setOptions: jest.fn(), isFocused: () => true };
  return {
    ...jest.requireActual('@react-navigation/native'),
    useIsFocused: () => true,
    useNavigation: () => navigation,
  };
});
jest.mock(
  'react-native-gesture-handler/ReanimatedSwipeable',
  () =>
    ({ children }: PropsWithChildren) =>
      children,
);
jest.mock('#/platform/alert', () => ({ alert: jest.fn() }));
/** Each row has one. */
jest.mock('../components/ProductPicture', () => ({ ProductPicture: jest.fn(() => null) }));

const product = (name: string, completed = false): ShoppingListProduct => ({
  _id: name,
  data: { name, amount: 1, completed },
});

async function show(products: ShoppingListProduct[]) {
  const { actions, record } = recordActions();
  const store = makeStore({ middleware: record });
  const follow = (latest: ShoppingListProduct[]) => {
    const data = { name: 'Weekend', members: [], products: groupProducts(latest) };
    act(() => void store.dispatch(ShoppingListActions.setShoppingList({ _id: 'list', data })));
  };
  store.dispatch(AppSettingsActions.setIsShoppingProductTooltipsSeen(true));
  follow(products);
  await showSheet(<ShoppingProductList _id="list" />, store);
  const updates = () =>
    actions.flatMap((action) =>
      action.type === ShoppingListActions.updateProduct.type
        ? [(action as ReturnType<typeof ShoppingListActions.updateProduct>).data]
        : [],
    );
  return { follow, updates };
}

afterEach(() => jest.useRealTimers());

const rows = () => screen.getAllByRole('checkbox').map(({ props }) => props.accessibilityLabel as string);

test('a letter and a tick in a long list draw only their own row again', async () => {
  const products = Array.from({ length: 10 }, (_, index) => product(`Product ${index}`));
  await show(products);
  const drawn = jest.mocked(ProductPicture);
  drawn.mockClear();
  fireEvent.changeText(screen.getByDisplayValue('Product 5'), 'Product 5a');
  expect(drawn).toHaveBeenCalledTimes(1);
  drawn.mockClear();
  fireEvent.press(screen.getByRole('checkbox', { name: 'Product 7' }));
  expect(drawn).toHaveBeenCalledTimes(1);
});

test('a wrong tick is taken back while it is still on its way', async () => {
  const { updates } = await show([product('Tea'), product('Milk')]);
  const tea = () => screen.getByRole('checkbox', { name: 'Tea' });
  fireEvent.press(tea());
  expect(tea()).toBeChecked();
  fireEvent.press(tea());
  expect(tea()).not.toBeChecked();
  expect(updates()).toMatchObject([{ completed: true }, { completed: false }]);
});

test('a list that is being cleared says so', async () => {
  await show([product('Tea')]);
  const button = () => screen.getByRole('button', { name: 'Clear list' });
  fireEvent.press(button());
  await act(async () => jest.mocked(alert).mock.lastCall?.[2]?.[1]?.onPress?.());
  expect(button()).toBeBusy();
});

test('what is ticked off, removed or added by others moves the rows a second later', async () => {
  const { follow, updates } = await show([product('Tea'), product('Milk'), product('Eggs')]);
  jest.useFakeTimers();
  expect(rows()).toEqual(['Eggs', 'Milk', 'Tea']);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Eggs' }));
  follow([product('Tea'), product('Milk'), product('Eggs', true)]);
  expect(rows()).toEqual(['Eggs', 'Milk', 'Tea']);
  fireEvent.press(screen.getAllByRole('checkbox')[1]!);
  expect(updates()).toMatchObject([{ productId: 'Eggs' }, { productId: 'Milk', completed: true }]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(rows()).toEqual(['Tea', 'Milk', 'Eggs']);
  follow([product('Tea'), product('Milk'), product('Eggs', true), product('Jam')]);
  expect(rows()).toEqual(['Tea', 'Milk', 'Eggs']);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(rows()).toEqual(['Jam', 'Tea', 'Milk', 'Eggs']);
});

test('what is typed is there at once', async () => {
  const { follow } = await show([product('Tea')]);
  fireEvent.press(screen.getByRole('button', { name: 'Add product' }));
  fireEvent.press(screen.getByText('Add manually'));
  await screen.findByRole('checkbox', { name: 'Tea' }); // the sheet has gone
  follow([product('Tea'), product('Jam')]);
  expect(rows()).toEqual(['Name', 'Jam', 'Tea']);
});
