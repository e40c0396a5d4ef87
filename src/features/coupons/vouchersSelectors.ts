import type { RootState } from '#/app/reducers';
import { isAwaited } from '#/core/store/fetchState';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.vouchers;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectAreVouchersAwaited = () => (state: RootState) => isAwaited(state.vouchers);
export const selectVouchers = createPropertySelector('data');
export const selectVoucherError = createPropertySelector('error');
export const selectVoucherErrorExtraInfo = createPropertySelector('errorExtraInfo');
export const selectEtag = createPropertySelector('etag');
