import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';

export const selectRoot = () => (state: RootState) => state.trophies;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectTrophiesInProgress = createPropertySelector('trophiesInProgress');
export const selectTrophyStatus = createPropertySelector('trophyStatus');
/** Nothing while the stored status is that of another challenge. */
export const selectTrophyStatusOf =
  (id: string) =>
  ({ trophies }: RootState) =>
    trophies.trophyStatusId === id ? trophies.trophyStatus : undefined;
export const selectTrophyValidationStatus = createPropertySelector('trophyValidationStatus');
export const selectTrophyValidationStatusError = createPropertySelector('trophyValidationStatusError');
/** Nothing while the stored refusal is that of another challenge: it can arrive after its screen has gone. */
export const selectRefusalOf =
  () =>
  ({ trophies }: RootState, id: string | null) =>
    trophies.trophyValidationId === id ? trophies.trophyValidationStatusError : null;
