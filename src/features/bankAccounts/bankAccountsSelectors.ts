import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.bankAccounts;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const isInProgress = createPropertySelector('inProgress');
export const selectBankAccounts = createPropertySelector('data');
export const selectError = createPropertySelector('error');
export const isEditModeOn = createPropertySelector('editMode');
export const selectIsRefreshing = createPropertySelector('isRefreshing');
