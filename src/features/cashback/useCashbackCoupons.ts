import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { usePhase } from '#/core/store/usePhase';
import { useSelect } from '#/core/store/useSelect';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import { selectNextPossibleRedeemsReceiptsInProgress } from '#/features/coupons/redeemsSelectors';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { colors } from '#/ui/theme/theme';
import { ReceiptsActions } from './receiptsSlice';

const SPINNER_MS = 500;

/** Gives the function that asks when each cashback coupon can be had, unless that answer is on its way. */
export function useRequestAvailability() {
  const dispatch = useDispatch();
  const isLoading = useSelect(selectNextPossibleRedeemsReceiptsInProgress);
  return () => isLoading || dispatch(RedeemsActions.getNextPossibleRedeemsReceipts());
}

/** The cashback coupons for a list of them all: loaded when it appears, and again when it is pulled down. */
export function useCashbackCoupons() {
  const dispatch = useDispatch();
  const requestBrands = useRequestBrands();
  const requestAvailability = useRequestAvailability();
  const [isRefreshing, setIsRefreshing] = useState(false);

  function load() {
    requestBrands();
    dispatch(ReceiptsActions.getVouchersReceipts());
    requestAvailability();
  }
  useOnMount(load);

  useEffect(() => {
    if (!isRefreshing) return;
    const timer = setTimeout(() => setIsRefreshing(false), SPINNER_MS);
    return () => clearTimeout(timer);
  }, [isRefreshing]);

  function refresh() {
    dispatch(ReceiptsActions.getVouchersReceipts());
    setIsRefreshing(true);
  }
  const { refreshControl } = usePullToRefresh(isRefreshing, refresh, colors.TEXT_GREEN);

  return {
    coupons: useSelect(selectActiveVouchers),
    phase: usePhase(ReceiptsActions.getVouchersReceipts),
    load,
    refreshControl,
  };
}
