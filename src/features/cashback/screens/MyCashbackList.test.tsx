import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { navigate, navigationRef } from '#/core/navigation/navigationService';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { CouponsCart } from '../components/CouponsCart';
import { ReceiptsActions } from '../receiptsSlice';

const Stack = createStackNavigator();

test('a coupon that was opened from the cart’s list leads back to it, and not to another one', async () => {
  const store = makeStore();
  await showSheet(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="MY_CASHBACK_LIST" component={View} />
        <Stack.Screen name="Voucher" component={CouponsCart} />
      </Stack.Navigator>
    </NavigationContainer>,
    store,
  );
  act(() => navigate('Voucher', { id: 'bread', mode: 'receipt' }));
  act(() => void store.dispatch(ReceiptsActions.cartSetAmount({ id: 'bread', price: {} } as Voucher, 1)));
  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Add receipt and redeem' })));
  expect(navigationRef.getRootState()!.routes.map(({ name }) => name)).toEqual(['MY_CASHBACK_LIST']);
});
