import { combineReducers, configureStore, Tuple, type Action } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Brand } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import { reducers } from '#/app/reducers';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { moved, showSheet } from '#test/sheetStage';
import { changed } from '#test/stateAfter';
import { BrandsActions } from '../brandsSlice';
import { PartnersTab } from './PartnersTab';

jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

test('the sheet of a partner gets the offers that come later, and goes with the partner', async () => {
  const brand = (id: string) =>
    ({ id, name: id, showOnPartner: true, accessAndCampaign: [], packageTypes: [] }) as unknown as Brand;
  const day = new Date();
  const coupon = { id: 'bun', brand_id: 'Bakery', redeemStartDate: day, redeemEndDate: day, accessAndCampaign: [] };
  const store = configureStore({ reducer: combineReducers(reducers), middleware: () => new Tuple() });
  const dispatch = (action: Action) => act(async () => void store.dispatch(action));
  store.dispatch(BrandsActions.getBrandsSuccess(changed([brand('Bakery'), brand('Cinema')])));
  await showSheet(<PartnersTab />, store);

  await act(async () => fireEvent.press(screen.getByRole('button', { name: 'Bakery' })));
  const offer = () => screen.queryByText('1 coupon available');
  expect(offer()).toBeNull();
  await dispatch(VouchersActions.getVouchersSuccess(changed([coupon as unknown as Voucher])));
  expect(offer()).toBeTruthy();
  await dispatch(BrandsActions.getBrandsSuccess(changed([brand('Cinema')])));
  await moved();
  expect(offer()).toBeNull();
});
