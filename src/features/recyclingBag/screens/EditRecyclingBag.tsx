import type { ScanRecord } from '#/api/records/scan';
import { selectSelectedRecyclingBag } from '#/core/appSettings/appSettingsSelectors';
import { useSelect } from '#/core/store/useSelect';
import { selectSelectedBagPackages } from '#/features/household/bagSelectors';
import { selectDeleteScanInProgress } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useDeferredWhilePressing } from '#/ui/layout/useDeferredWhilePressing';
import { useRequest } from '#/ui/useRequest';
import { RecyclingBagList } from '../components/RecyclingBagList';

/** Takes packages out of the selected bag, a tap each. */
export function EditRecyclingBag() {
  const removal = useRequest(ScannerActions2.deleteScan);
  const isRemoving = useSelect(selectDeleteScanInProgress);
  const packages = useSelect(selectSelectedBagPackages);
  const isGone = ({ id }: ScanRecord) => packages.every((one) => one.id !== id);
  const rows = useDeferredWhilePressing(packages, (shown) => shown.length > 0);

  function remove({ id, points, addedPerson, code }: ScanRecord) {
    void removal.send({ scanId: id, points });
    const report = { packageId: id, owner: addedPerson, code };
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.RECYCLING_BAG_REMOVE_ITEM, report);
  }

  return (
    <RecyclingBagList
      data={rows}
      dateField="createdAt"
      selectedRecyclingBag={useSelect(selectSelectedRecyclingBag)}
      removeEnabled
      removeInProgress={isRemoving}
      isGone={isGone}
      onRemovePress={remove}
    />
  );
}
