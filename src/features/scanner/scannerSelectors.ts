import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '#/app/reducers';
import { selectPhase } from '#/core/store/phases';
import { createPropertySelectorCreator } from '#/core/store/propertySelector';
import { shared } from '#/core/store/shared';
import { ScannerActions2 } from './scannerSlice';

export const selectRoot = () => (state: RootState) => state.scanner2;
export const createPropertySelector = createPropertySelectorCreator(selectRoot);

export const selectRecyclingBag = createPropertySelector('recyclingBag');
export const selectRecyclingBagInProgress = createPropertySelector('recyclingBagInProgress');
export const selectRecyclingBagEtag = createPropertySelector('recyclingBagEtag');
export const selectIsBrandsRequest = createPropertySelector('isBrandsRequest');
export const selectGoToData = createPropertySelector('goToData');
export const selectScanDetails = createPropertySelector('scanDetails');
export const selectScanInProgress = createPropertySelector('scanInProgress');
export const selectDeleteScanInProgress = createPropertySelector('deleteScanInProgress');
export const selectConfirmScanInProgress = createPropertySelector('confirmScanInProgress');
export const selectTutorialConfirmScanGuiSeen = createPropertySelector('tutorialConfirmScanGuiSeen');
export const selectConfirmDemoScanInProgress = createPropertySelector('confirmDemoScanInProgress');
export const selectIsDemoScanFinished = createPropertySelector('isDemoScanFinished');
export const selectScanSound = createPropertySelector('scanSound');
export const selectIsVisibleLocationAccessPopup = createPropertySelector('isVisibleLocationAccessPopup');
export const selectIsTriggerChallengeModalVisible = createPropertySelector('isTriggerChallengeModalVisible');
export const selectTriggerChallengeId = createPropertySelector('triggerChallengeId');
export const selectIsFeedbackModalVisible = createPropertySelector('isFeedbackModalVisible');
export const selectPredictionImageId = createPropertySelector('predictionImageId');
export const selectPredictionResult = createPropertySelector('predictionResult');
export const selectScanRequestStartTime = createPropertySelector('scanRequestStartTime');
export const selectStoredLocation = createPropertySelector('storedLocation');
export const selectLocationUpdateTime = createPropertySelector('locationUpdateTime');

// The last drop-off
export const selectDistanceToRecycleScanStation = createPropertySelector('distanceToRecycleScanStation');
export const selectFinalUserRecycleLocation = createPropertySelector('finalUserRecycleLocation');
export const selectRecycleStationInfo = createPropertySelector('recycleStationInfo');
export const selectSupportedMaterialScans = createPropertySelector('supportedMaterialScans');
export const selectRecycleStationExtraInfo = createPropertySelector('recycleStationExtraInfo');
export const selectRecycleReceiptId = createPropertySelector('recycleReceiptId');

export const selectRecyclingBagItemsAmount = shared(() =>
  createSelector([selectRecyclingBag()], ({ length }) => length),
);

/** The packages that earn something. */
export const selectRecyclingBagPendingItemsForLottery = shared(() =>
  createSelector([selectRecyclingBag()], (packages) => packages.filter(({ overLimit }) => overLimit === false)),
);

/** The bag isn't saved, so after a start it only seems empty. */
export const selectBagPhase = shared(() =>
  createSelector([selectRecyclingBag(), selectPhase(ScannerActions2.getRecyclingBag)], (packages, phase) =>
    packages.length ? 'ready' : phase,
  ),
);
