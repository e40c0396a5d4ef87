import { call, put, select } from 'typed-redux-saga';
import { getMoneyVouchers, getNextPossibleMoneyRedeems } from '#/api/rest/endpoints';
import { endpointSagaCreator } from '#/api/rest/endpointSagaCreator';
import { outcomesOf } from '#/core/store/requestActions';
import { latest } from '#/core/workflow/watch';
import { isInProgress, selectEtag } from './moneyVouchersSelectors';
import { MoneyVouchersActions } from './moneyVouchersSlice';

const getMoneyVouchersSaga = endpointSagaCreator({
  endpoint: getMoneyVouchers,
  ...outcomesOf(MoneyVouchersActions, 'getMoneyVouchers'),
  reloadAction: MoneyVouchersActions.getMoneyVouchers,
  etagSelector: selectEtag,
});

const getValidationSaga = endpointSagaCreator({
  endpoint: getNextPossibleMoneyRedeems,
  ...outcomesOf(MoneyVouchersActions, 'getMoneyVouchersValidation'),
});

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
