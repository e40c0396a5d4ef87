import { useDispatch } from 'react-redux';
import { useOnMount } from '#/core/components/useOnMount';
import { useSelect } from '#/core/store/useSelect';
import { isInProgress as areVouchersLoading } from '#/features/coupons/vouchersSelectors';
import { VouchersActions } from '#/features/coupons/vouchersSlice';
import { isInProgress as areBrandsLoading } from '../brandsSelectors';
import { BrandsActions } from '../brandsSlice';
import { selectPartnerBrands } from '../partnerSelectors';
import { BrandListComponent } from './BrandListComponent';

/** The store's tab of partners. It loads them and their coupons each time it is shown. */
export function PartnersTab() {
  const dispatch = useDispatch();
  const brands = useSelect(selectPartnerBrands);
  const isLoadingBrands = useSelect(areBrandsLoading);
  const isLoadingVouchers = useSelect(areVouchersLoading);

  function load() {
    dispatch(BrandsActions.getBrandsData());
    dispatch(VouchersActions.getVouchersData());
  }
  useOnMount(load);

  return <BrandListComponent data={brands} onRefreshing={load} isRefreshing={isLoadingBrands || isLoadingVouchers} />;
}
export { PartnersTab as TabsBlock };
