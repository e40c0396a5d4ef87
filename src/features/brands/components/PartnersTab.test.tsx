import type { Action, Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { Brand } from '#/api/records/brand';
import type { Voucher } from '#/api/records/voucher';
import { navigate, navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, VOUCHER } from '#/core/routes';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { makeStore, recordActions } from '#test/makeStore';
import { showSheet, untilAtRest } from '#test/sheetStage';
import { changedResult } from '#test/stateAfter';
import { BrandsActions } from '../brandsSlice';
import { PartnersTab } from './PartnersTab';

jest.mock('#/core/navigation/navigationService', () => ({
  ...jest.requireActual('#/core/navigation/navigationService'),
  navigate: jest.fn(),
  navigateAnotherStackWithParams: jest.fn(),
}));
jest.mock('@shopify/flash-list', () => ({ FlashList: jest.requireActual('react-native').FlatList }));

const brand = (id: string) =>
  ({ id, name: id, showOnPartner: true, accessAndCampaign: [], packageTypes: [] }) as unknown as Brand;
const day = new Date();
const coupon = { id: 'bun', brand_id: 'Bakery', redeemStartDate: day, redeemEndDate: day, accessAndCampaign: [] };
const couponsCome = VouchersActions.getVouchersSuccess(changedResult([coupon as unknown as Voucher]));
const brandsCome = (...ids: string[]) => BrandsActions.getBrandsSuccess(changedResult(ids.map(brand)));

const press = (role: string, name: string) => act(async () => fireEvent.press(screen.getByRole(role, { name })));

/** Opens the tab with a bakery and a cinema. */
async function open(middleware?: Middleware) {
  const store = makeStore({ middleware });
  store.dispatch(brandsCome('Bakery', 'Cinema'));
  await showSheet(<PartnersTab />, store);
  return (action: Action) => act(async () => void store.dispatch(action));
}

test('the sheet of a partner gets the offers that come later, and goes with the partner', async () => {
  const dispatch = await open();
  await press('button', 'Bakery');
  const offer = () => screen.queryByText('1 coupon available');
  expect(offer()).toBeNull();
  await dispatch(couponsCome);
  expect(offer()).toBeTruthy();
  await dispatch(brandsCome('Cinema'));
  await untilAtRest();
  expect(offer()).toBeNull();
});

describe('the one cashback of a partner', () => {
  beforeEach(() => jest.clearAllMocks());

  /** Presses it, and gives the request for its data. */
  async function ask() {
    const { actions, record } = recordActions();
    const dispatch = await open(record);
    const cashback = { ...coupon, active: true } as unknown as Voucher;
    await dispatch(ReceiptsActions.getVouchersReceiptsSuccess(changedResult([cashback])));
    await press('button', 'Bakery');
    await press('button', '1 cashback available');
    await untilAtRest();
    await untilAtRest();
    const { getNextPossibleRedeemsReceipts: request } = RedeemsActions;
    return actions.find(({ type }) => type === request.type) as ReturnType<typeof request>;
  }

  test.each([
    ['opens once its data have come', 'resolve', navigate, [VOUCHER, { id: 'bun', mode: 'receipt' }]],
    [
      'gives way to its tab when they are refused',
      'reject',
      navigateAnotherStackWithParams,
      [BALANCE, BALANCE_MAIN, { setActiveTab: 'cashback' }],
    ],
  ] as const)('%s', async (_what, answer, opens, place) => {
    const request = await ask();
    expect(opens).not.toHaveBeenCalled();
    request[answer]!({});
    expect(jest.mocked<(...way: never[]) => void>(opens).mock.calls).toMatchObject([place]);
  });

  test('moves nobody who has opened another partner meanwhile', async () => {
    const request = await ask();
    await press('button', 'Cinema');
    request.resolve!({});
    expect(navigate).not.toHaveBeenCalled();
  });
});

test('a filter holds when the brands are fetched again', async () => {
  const dispatch = await open();
  await dispatch(couponsCome);
  await press('button', 'Filter by rewards');
  await press('checkbox', 'Vouchers');
  await press('button', 'Save');
  await untilAtRest();
  await dispatch(brandsCome('Bakery', 'Cinema', 'Diner'));
  expect(screen.getByRole('button', { name: 'Bakery' })).toBeTruthy();
  expect(screen.queryByRole('button', { name: /Cinema|Diner/ })).toBeNull();
});
