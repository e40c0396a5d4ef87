import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.moneyVouchers;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectMoneyVouchers = createPropertySelector('data');
export const selectMoneyVoucherError = createPropertySelector('error');
export const selectEtag = createPropertySelector('etag');
export const selectNextPossibleRedeems = createPropertySelector('nextPossibleRedeems');
export const selectNextPossibleRedeemsInProgress = createPropertySelector('nextPossibleRedeemsInProgress');
