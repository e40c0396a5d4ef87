import { useDispatch } from 'react-redux';
import { useHasBeen } from '#/core/components/useHasBeen';
import { useSelect } from '#/core/store/useSelect';
import { ProductCardSheet, type ProductCardProps } from '#/features/productCard/components/ProductCardSheet';
import { ShoppingListActions } from '#/features/shoppingLists/shoppingListSlice';
import { selectScanDetails } from '../scannerSelectors';
import { ScannerActions2 } from '../scannerSlice';

/** A package's card, opened from anywhere by storing the package as the scanner's details. These go before `scanData`. */
export function ProductCard({ scanData, onClose, ...look }: ProductCardProps) {
  const dispatch = useDispatch();
  const scan = useSelect(selectScanDetails) ?? scanData;
  const wasOpened = useHasBeen(Boolean(scan));

  function close() {
    dispatch(ScannerActions2.setScanDetails(null));
    dispatch(ShoppingListActions.setAddRemoveProductToast(null));
    onClose?.();
  }

  return wasOpened && <ProductCardSheet {...look} scanData={scan} onClose={close} />;
}
