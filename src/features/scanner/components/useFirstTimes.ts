import { useEffect, useEffectEvent } from 'react';
import { useDispatch } from 'react-redux';
import {
  selectFirstConnectedBrandScan,
  selectFirstScan,
  selectFirstTimeReachLimit,
} from '#/core/appSettings/appSettingsSelectors';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useSelect } from '#/core/store/useSelect';
import type { ProductScan } from '#/features/productCard/ProductScan';
import { isLimitExplained, type FirstTimes } from './cardDuration';

const { setFirstConnectedBrandScan, setFirstScan, setFirstTimeReachLimits } = AppSettingsActions;

/** What the user has not seen before this card. Once the card is gone, they have. */
export function useFirstTimes(scan: ProductScan): FirstTimes {
  const dispatch = useDispatch();
  const isFirstScan = useSelect(selectFirstScan);
  const isFirstConnectedBrandScan = useSelect(selectFirstConnectedBrandScan);
  const isFirstTimeReachLimits = useSelect(selectFirstTimeReachLimit);

  const remember = useEffectEvent(() => {
    if (isFirstTimeReachLimits && isLimitExplained(scan)) dispatch(setFirstTimeReachLimits(false));
    if (scan.overLimit) return;
    if (isFirstConnectedBrandScan && scan.companyConnected) dispatch(setFirstConnectedBrandScan(false));
    if (isFirstScan) dispatch(setFirstScan(false));
  });
  useEffect(() => () => remember(), []);

  return { isFirstScan, isFirstConnectedBrandScan, isFirstTimeReachLimits };
}
