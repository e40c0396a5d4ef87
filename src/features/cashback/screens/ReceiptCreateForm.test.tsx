import { act, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import type { Voucher } from '#/api/records/voucher';
import { makeStore } from '#test/makeStore';
import { showSheet } from '#test/sheetStage';
import { ReceiptsActions } from '../receiptsSlice';
import { ReceiptCreateForm } from './ReceiptCreateForm';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useNavigation: () => ({ setOptions() {} }),
}));

const coupon = (id: string) => ({ id, title: id, active: true, price: { points: 1 } }) as Voucher;

test('a form that opened before the last receipt was taken drops its coupon and its photo', async () => {
  jest.spyOn(Image, 'getSize').mockImplementation();
  const store = makeStore();
  for (const id of ['sent', 'new']) store.dispatch(ReceiptsActions.cartSetAmount(coupon(id), 1));
  store.dispatch(ReceiptsActions.setSavedPhoto({ uri: 'file:///photo', base64: 'text' }));
  await showSheet(<ReceiptCreateForm />, store);
  const hasPhoto = () => !screen.queryByText('Add a receipt');
  expect([screen.queryByText('Coupons (2)'), hasPhoto()]).toEqual([expect.anything(), true]);

  await act(async () => store.dispatch(ReceiptsActions.createReceiptSuccess(['sent'])));
  expect([screen.queryByText('sent'), hasPhoto()]).toEqual([null, false]);
  expect(screen.getByText('Coupons (1)')).toBeTruthy();
});
