import { call, put, select } from 'typed-redux-saga';
import { getMoneyVouchers, getNextPossibleMoneyRedeems } from '#/api/rest/endpoints';
import { requestSaga } from '#/api/rest/requestSaga';
import { latest } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './moneyVouchersSelectors';
import { MoneyVouchersActions } from './moneyVouchersSlice';

const getMoneyVouchersSaga = requestSaga(MoneyVouchersActions, 'getMoneyVouchers', getMoneyVouchers, {
  isReloaded: true,
  etagSelector: selectEtag,
});

const getValidationSaga = requestSaga(MoneyVouchersActions, 'getMoneyVouchersValidation', getNextPossibleMoneyRedeems);

export function* getMoneyVouchersList() {
  yield* put(MoneyVouchersActions.getMoneyVouchers({ etag: yield* select(selectEtag()) }));
}

export function* getVoucherData() {
  if (!(yield* select(isInProgress()))) yield* call(getMoneyVouchersList);
}

export const moneyVoucherWatchers = () => [
  latest(MoneyVouchersActions.getMoneyVouchers, getMoneyVouchersSaga),
  latest(MoneyVouchersActions.getMoneyVouchersData, getVoucherData),
  latest(MoneyVouchersActions.getMoneyVouchersValidation, getValidationSaga),
];
export default moneyVoucherWatchers;
