import { useDispatch } from 'react-redux';
import { useSelect } from '#/core/store/useSelect';
import { selectIsBrandsRequest } from '#/features/scanner/scannerSelectors';
import { ScannerActions2 } from '#/features/scanner/scannerSlice';
import { BrandsActions } from './brandsSlice';

/** Gives the function that asks for the brands, unless a screen has done so already. */
export function useRequestBrands() {
  const dispatch = useDispatch();
  const areRequested = useSelect(selectIsBrandsRequest);
  return () => {
    if (areRequested) return;
    dispatch(ScannerActions2.setIsBrandsRequest(true));
    dispatch(BrandsActions.getBrandsData());
  };
}
