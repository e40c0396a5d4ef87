import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { useWhen } from '#/core/components/useWhen';
import { VOUCHER_SCREEN_MODES } from '#/core/constants';
import { NavigateToScreenTabs } from '#/core/NavigateToScreenTabs';
import { createStillHereCheck, navigate } from '#/core/navigation/navigationService';
import { VOUCHER } from '#/core/routes';
import { REWARDS_TABS } from '#/core/routeTabs';
import { RedeemsActions } from '#/features/coupons/redeemsSlice';
import type { PartnerBrand } from './brandFilter';

const SHEET_LEAVES = 400;

/** One for all partner sheets. What the user does next there takes the place of a choice that has led nowhere yet. */
let lastChoice = 0;
const dropChoice = () => void lastChoice++;

/** Gives the question whether the user still waits for what they choose now. */
function beginChoice() {
  const choice = ++lastChoice;
  const isUserStillThere = createStillHereCheck();
  return () => choice === lastChoice && isUserStillThere();
}

function afterSheet(go: () => void) {
  const isAwaited = beginChoice();
  setTimeout(() => isAwaited() && go(), SHEET_LEAVES);
}

const onlyOf = <Item>(list: Item[] = []) => (list.length === 1 ? list[0] : undefined);

/** Leads from a partner's sheet to its one offer, or to the tab that holds all of them. */
export function useOfferLinks(brand: PartnerBrand | undefined, isOpen: boolean, close: () => void) {
  const dispatch = useDispatch();
  useWhen(isOpen, dropChoice);
  useEffect(() => {
    dropChoice();
    return dropChoice; // as for another tab
  }, []);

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
      const isAwaited = beginChoice();
      const openCoupon = () =>
        navigate(VOUCHER, { id: coupon.id, mode: VOUCHER_SCREEN_MODES.RECEIPT, cartInputEnabled: true });
      dispatch(
        RedeemsActions.getNextPossibleRedeemsReceipts(
          undefined,
          () => isAwaited() && openCoupon(),
          (refusal) => !readRefusal(refusal).isCancelled && isAwaited() && openTab(),
        ),
      );
    },
  };
}
