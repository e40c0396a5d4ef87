import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { useOnMount } from '#/core/components/useOnMount';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { navigate, noteScreen } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { REWARDS_TABS } from '#/core/routeTabs';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import type { PartnerBrand } from './brandFilter';

const SHEET_LEAVES = 400;

/** One for all partner sheets. */
let pending: ReturnType<typeof setTimeout> | undefined;

function afterSheet(go: () => void) {
  const isUserStillThere = noteScreen();
  clearTimeout(pending);
  pending = setTimeout(() => isUserStillThere() && go(), SHEET_LEAVES);
}

const onlyOf = <Item>(list: Item[] = []) => (list.length === 1 ? list[0] : undefined);

/** Leads from a partner's sheet to its one offer, or to the tab that holds all of them. */
export function useOfferLinks(brand: PartnerBrand | undefined, close: () => void) {
  const dispatch = useDispatch();
  useOnMount(() => clearTimeout(pending));

  return {
    handleCouponsPress() {
      const coupon = onlyOf(brand?.brandVouchers);
      close();
      afterSheet(() => {
        if (coupon) navigate(VOUCHER, { id: coupon.id, mode: VOUCHER_SCREEN_MODES.VOUCHER, isDisabled: false });
        else NavigateToScreenTabs(REWARDS_TABS.COUPONS_TAB_REWARDS);
      });
    },
    handleCashbackPress() {
      const coupon = onlyOf(brand?.cashbackBrands);
      const openTab = () => NavigateToScreenTabs(REWARDS_TABS.CASHBACK_TAB_REWARDS);
      close();
      if (!coupon) return afterSheet(openTab);
      const isUserStillThere = noteScreen();
      const openCoupon = () =>
        navigate(VOUCHER, { id: coupon.id, mode: VOUCHER_SCREEN_MODES.RECEIPT, cartInputEnabled: true });
      dispatch(
        RedeemsActions.getNextPossibleRedeemsReceipts(
          undefined,
          () => isUserStillThere() && openCoupon(),
          (refusal) => !readRefusal(refusal).isCancelled && isUserStillThere() && openTab(),
        ),
      );
    },
  };
}
