import { act, fireEvent, screen } from '@testing-library/react-native';
import { useCashbacks } from '#/features/coupons/useCouponLists';
import { demoUser } from '#sandbox/seed/users';
import { moved, showSheet } from '#test/sheetStage';
import { startWholeApp } from '#test/wholeApp';
import { ReceiptsActions } from '../receiptsSlice';
import { ReceiptPreview } from './ReceiptPreview';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

jest.mock('../components/ReceiptFile', () => ({ ReceiptFile: () => null }));

const [BREAD, JUICE] = ['cashback-crispbread', 'cashback-juice'];
const PHOTO = { uri: 'file:///receipt.jpg', base64: '' };

function Page() {
  useCashbacks();
  return <ReceiptPreview img={PHOTO} />;
}

test('a cashback that sells out while the receipt is photographed is named, and the other one is paid', async () => {
  const { sandbox, store, signIn, settled, signOut } = await startWholeApp();
  async function press(name: string) {
    fireEvent.press(screen.getByRole('button', { name }));
    await moved();
  }
  signIn(demoUser);
  await showSheet(<Page />, store);
  await act(settled);
  const offers = store.getState().receipts.data.filter(({ id }) => [BREAD, JUICE].includes(id));
  act(() => offers.forEach((offer) => store.dispatch(ReceiptsActions.cartSetAmount(offer, 1))));

  sandbox.state.coupons.find(({ id }) => id === JUICE)!.stock = 0;
  await press('Continue');
  await screen.findByText('Half of your orange juice is on us');
  await press('Close');
  await press('Close'); // why it was refused
  await press('Continue');
  await act(settled);
  const own = sandbox.state.receipts.filter(({ owner }) => owner === demoUser.id);
  expect(own.map(({ claims }) => claims.map(({ couponId }) => couponId))).toEqual([[BREAD]]);
  signOut();
  await sandbox.stop();
});
