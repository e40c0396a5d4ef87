import type { Action } from '@reduxjs/toolkit';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';

/** Asks for a list for as long as the user has scanned nothing. */
export function useRequestBeforeFirstScan(request: () => Action) {
  const dispatch = useDispatch();
  const scans = useSelect(selectScans);
  const bag = useSelect(selectRecyclingBag);
  useEffect(() => {
    if (scans === 0 && !bag.length) dispatch(request());
  }, [dispatch, scans, bag, request]);
}
