import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { MISSING_DATA } from './missingData';

export const selectRoot = () => (state: RootState) => state.crowdsourcedPackages;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectPackageInfoMissing = createPropertySelector('packageInfoMissing');
export const selectPackageData = createPropertySelector('packageData');
export const selectActiveQuestionId = createPropertySelector('activeQuestionId');
export const selectIsThankYouVisible = createPropertySelector('isThankYouVisible');
export const selectIsCrowdsourcedPackagesModalVisible = createPropertySelector('isModalVisible');

/** Despite its name: the user is being asked about a package. */
export const selectPackageInfoMissingIsEmpty = shared(() =>
  createSelector([selectPackageData()], ({ code }) => Boolean(code)),
);

/** The open question is the photo, which a screen asks in place of the sheet. */
export const selectIsAtPhoto = shared(() =>
  createSelector(
    [selectActiveQuestionId(), selectIsThankYouVisible()],
    (id, isDone) => id === MISSING_DATA.IMAGE && !isDone,
  ),
);
