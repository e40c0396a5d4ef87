import { call, put, select } from 'typed-redux-saga';
import type { RootState } from '#/app/reducers';
import type { AppActions } from '#/core/app/appSlice';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { isSameId } from '#/core/data/isSameId';
import { navigateAnotherStackWithParams, navigateByName } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_MAIN, DONATIONS, ORGANIZATION_SCREEN, VOUCHER } from '#/core/routes';
import { StoreTabIndex } from '#/core/routeTabs';
import { outcomesOf } from '#/core/store/requestActions';
import { ReceiptsActions } from '#/features/cashback/receiptsSlice';
import { selectCharities } from '#/features/charities/charitiesSelectors';
import { CharitiesActions } from '#/features/charities/charitiesSlice';
import { selectVoucherById } from '#/features/coupons/couponListSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { couponRedirectionHandle } from './couponRedirectionHandle';
import { waitForOutcome } from './waitForOutcome';

const openStore = (setActiveTab: string) => navigateAnotherStackWithParams(BALANCE, BALANCE_MAIN, { setActiveTab });

function* openCashbackCoupon(id?: string) {
  const mode = VOUCHER_SCREEN_MODES.RECEIPT;
  if (id) {
    yield* put(ReceiptsActions.getVouchersReceipts());
    if (!(yield* call(waitForOutcome, outcomesOf(ReceiptsActions, 'getVouchersReceipts')))) return;
    if (yield* select(selectVoucherById(id, mode))) {
      yield* put(RedeemsActions.getNextPossibleRedeemsReceipts());
      navigateAnotherStackWithParams(BALANCE, VOUCHER, { id, mode, cartInputEnabled: true, isDisabled: false });
      return;
    }
  }
  openStore(StoreTabIndex.CASHBACK);
}

const selectCharity = (id: string) => (state: RootState) =>
  selectCharities()(state).find(({ _id }) => isSameId(_id, id));

/** Nobody but the store asks for the charities, and a card may come before the user has been there. */
function* openCharity(id?: string) {
  if (!id) return openStore(StoreTabIndex.DONATE);
  if (!(yield* select(selectCharity(id)))) {
    yield* put(CharitiesActions.getDonationsData());
    if (!(yield* call(waitForOutcome, outcomesOf(CharitiesActions, 'getCharities')))) return;
  }
  navigateAnotherStackWithParams(BALANCE, ORGANIZATION_SCREEN, { data: yield* select(selectCharity(id)) });
}

/** Opens the route that a marketing card names, with the thing whose id it gives. */
export function* customNavigationSaga({
  data: { route, value },
}: Pick<ReturnType<typeof AppActions.handleNavigation>, 'data'>) {
  if (route === VOUCHER) yield* call(openCashbackCoupon, value);
  else if (route === DONATIONS) yield* call(openCharity, value);
  else if (route === StoreTabIndex.COUPONS) {
    yield* call(couponRedirectionHandle, { voucherId: value, mode: VOUCHER_SCREEN_MODES.VOUCHER });
  } else navigateByName(route);
}
