import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { Station } from '#/api/records/station';
import { useSelect } from '#/core/store/useSelect';
import { selectSelectedBagAmount } from '#/features/household/bagSelectors';
import { selectHouseholdAccounts } from '#/features/household/householdSelectors';
import { HouseholdActions } from '#/features/household/householdSlice';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';

/** Starts a drop-off with the whole bag, or asks first whose packages are meant. */
export function useBagChoice(startRecycling: (station?: Station) => void) {
  const dispatch = useDispatch();
  const recyclingBag = useSelect(selectRecyclingBag);
  const households = useSelect(selectHouseholdAccounts);
  const selectedBagAmount = useSelect(selectSelectedBagAmount);
  /** Set while the question is open; a drop-off may aim at a station. */
  const [asked, setAsked] = useState<{ station?: Station }>();

  const isOfOneBag = recyclingBag.every(({ group_id }) => group_id === recyclingBag[0]?.group_id);
  // The packages may be here before their households.
  const isSharing = Boolean(households?.length) || recyclingBag.some(({ group_id }) => group_id);

  return {
    isAsking: Boolean(asked),
    start(station?: Station) {
      // Among empty bags there is nothing to choose: the map says that there are no packages.
      if (recyclingBag.length && isSharing && !(selectedBagAmount && isOfOneBag)) {
        setAsked({ station });
        return;
      }
      dispatch(HouseholdActions.setTargetPackagesListForRecycle(recyclingBag));
      startRecycling(station);
    },
    /** The answer is in the store. */
    goOn() {
      setAsked(undefined);
      startRecycling(asked?.station);
    },
    cancel: () => setAsked(undefined),
  };
}
