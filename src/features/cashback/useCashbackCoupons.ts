import { useState } from 'react';
import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { useAfter } from '#/core/time/useAfter';
import { useRequestBrands } from '#/features/brands/useRequestBrands';
import { selectActiveVouchers } from '#/features/coupons/couponListSelectors';
import { useFetchedCashbacks } from '#/features/coupons/useCouponLists';
import { usePullToRefresh } from '#/ui/layout/usePullToRefresh';
import { colors } from '#/ui/theme/theme';
import { ReceiptsActions } from './receiptsSlice';

const SPINNER_MS = 500;

/** The cashback coupons for a list of them all: loaded when it appears, and again when it is pulled down. */
export function useCashbackCoupons() {
  const dispatch = useDispatch();
  const [isRefreshing, setIsRefreshing] = useState(false);
  useOnMount(useRequestBrands());
  const fetched = useFetchedCashbacks({ eachVisit: true });
  useAfter(isRefreshing, SPINNER_MS, () => setIsRefreshing(false));

  function refresh() {
    dispatch(ReceiptsActions.getVouchersReceipts());
    setIsRefreshing(true);
  }
  const { refreshControl } = usePullToRefresh(isRefreshing, refresh, colors.TEXT_GREEN);

  return { coupons: useSelect(selectActiveVouchers), fetched, refreshControl };
}
