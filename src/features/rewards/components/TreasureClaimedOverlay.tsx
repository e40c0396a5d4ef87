import { useDispatch } from 'react-redux';
import { RECYCLE_RECEIPT_TYPE } from '#/core/constants';
import { useSelect } from '#/core/store/useSelect';
import { MissionsActions } from '#/features/missions/missionsSlice';
import { selectUnControlAvailabilityChallenges } from '#/features/stations/stationSelectors';
import { StationActions } from '#/features/stations/stationSlice';
import { lazyComponent } from '#/platform/lazyComponent';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useLastGiven } from '#/core/components/useLastGiven';
import { selectDueChests } from '../rewardsSelectors';
import { useTurn } from '../useTurn';

const ChestDeck = lazyComponent(() => import('./deck/ChestDeck'), 'ChestDeck');

/** The chests that a drop-off has opened. */
export function TreasureClaimedOverlay() {
  const dispatch = useDispatch();
  const due = useSelect(selectDueChests);
  const chests = useLastGiven(due);
  const isVisible = useTurn(Boolean(due));
  // Only a receipt holds the challenges back, and only its end would let later chests show again.
  const isDuringReceipt = !useSelect(selectUnControlAvailabilityChallenges);

  function close() {
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.TREASURE_UNLOCKED_CLOSE);
    dispatch(MissionsActions.setTreasureClaimedOverlay({ showTreasureClaimedOverlay: false, treasure: [] }));
    if (isDuringReceipt) dispatch(StationActions.setReceiptActionClose(RECYCLE_RECEIPT_TYPE.TREASURES));
  }

  return chests ? <ChestDeck isVisible={isVisible} chests={chests} onClose={close} /> : null;
}
