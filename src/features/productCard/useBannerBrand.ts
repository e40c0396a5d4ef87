import { useSelect } from '#/core/store/useSelect';
import { selectCheckUserRestrictedView } from '#/core/user/userSelectors';
import { selectBrandInfoForScan } from '#/features/brands/brandsSelectors';
import type { ProductScan } from './ProductScan';

/** The brand that presents itself on a package's card. It needs to work with the service, and the user to be of age. */
export function useBannerBrand(scan: ProductScan) {
  const brand = useSelect(selectBrandInfoForScan, { scanData: scan });
  const { isUnderAgeRestriction } = useSelect(selectCheckUserRestrictedView, { scan });
  return brand?.connected && !isUnderAgeRestriction ? brand : undefined;
}
