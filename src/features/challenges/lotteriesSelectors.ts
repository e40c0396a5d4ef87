import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.lotteries;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectActiveLottery = createPropertySelector('activeLottery');
