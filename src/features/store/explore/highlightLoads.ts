import type { Action } from '@reduxjs/toolkit';
import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import type { NextPossibleRedeems } from '#/api/records/nextPossibleRedeem';
import { useSelect } from '#/core/store/useSelect';
import { selectScans } from '#/features/balance/balanceSelectors';
import { selectRecyclingBag } from '#/features/scanner/scannerSelectors';

/** Asks for a map that is empty and not on its way, and never a second time. */
export function useMapOnce(map: NextPossibleRedeems, isLoading: boolean, request: () => Action) {
  const dispatch = useDispatch();
  const hasAsked = useRef(false);
  const isMissing = !isLoading && !Object.keys(map).length;
  useEffect(() => {
    if (!isMissing || hasAsked.current) return;
    hasAsked.current = true;
    dispatch(request());
  }, [dispatch, isMissing, request]);
}

/** Asks for a list for as long as the user has scanned nothing. */
export function useListBeforeFirstScan(request: () => Action) {
  const dispatch = useDispatch();
  const scans = useSelect(selectScans);
  const bag = useSelect(selectRecyclingBag);
  useEffect(() => {
    if (scans === 0 && !bag.length) dispatch(request());
  }, [dispatch, scans, bag, request]);
}
