import { useDispatch } from 'react-redux';
import type { ScanRecord } from '#/api/records/scan';
import { tellRefusal } from '#/api/rest/tellRefusal';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { selectSelectedBagPackages } from '#/features/household/bagSelectors';
import { selectDeleteScanInProgress } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { withStatusBarColor } from '#/ui/withStatusBarColor';
import { RecyclingBagList } from '../components/RecyclingBagList';

function EditScreen() {
  const dispatch = useDispatch();

  function remove({ id, points, addedPerson, code }: ScanRecord) {
    dispatch(ScannerActions2.deleteScan({ scanId: id, points }, undefined, tellRefusal(dispatch)));
    const report = { packageId: id, owner: addedPerson, code };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.RECYCLING_BAG_REMOVE_ITEM, report);
  }

  return (
    <RecyclingBagList
      data={useSelect(selectSelectedBagPackages)}
      dateField="createdAt"
      selectedRecyclingBag={useSelect(selectSelectedRecyclingBag)}
      removeEnabled
      removeInProgress={useSelect(selectDeleteScanInProgress)}
      onRemovePress={remove}
    />
  );
}

/** Takes packages out of the selected bag, a tap each. */
export const EditRecyclingBag = withStatusBarColor(EditScreen);
