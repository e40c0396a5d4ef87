import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.vouchers;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectVouchers = createPropertySelector('data');
/** The link of a shared coupon that the user has yet to save. */
export const selectSharedUrl = (couponId: string) => (state: RootState) => state.vouchers.sharedUrls[couponId];
export const selectEtag = createPropertySelector('etag');
