import { useState, useSyncExternalStore } from 'react';
import { followStages, unsettledRequests } from '#/api/lostAnswers/stages';
import { useSelect } from '#/core/store/useSelect';
import { selectBrands } from '#/features/brands/brandsSelectors';
import { getImageBrandLogo } from '#/features/coupons/availability';
import { selectUserRedeemMLTries } from '#/features/coupons/redeemsSelectors';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRefusal } from '#/ui/useRefusal';
import { receiptTotals } from './receiptTotals';
import type { CouponLines } from './form/types';
import { selectReceiptFormSubmitting } from './receiptsSelectors';

/** Another photo of it would be another receipt, and be paid for. The store's flag ends with a change to any receipt. */
const isNewOneOnItsWay = () => unsettledRequests('createReceipt').some(({ stage }) => stage.startsWith('sent'));

/**
 * For a button that sends a receipt: `submit` reports the press and then sends, and is busy from the press to the
 * outcome. A refusal is there to show until it is forgotten.
 */
export function useReceiptSubmission() {
  const brands = useSelect(selectBrands);
  const userRedeemMLTries = useSelect(selectUserRedeemMLTries);
  const isSending = useSelect(selectReceiptFormSubmitting);
  const isOnItsWay = useSyncExternalStore(followStages, isNewOneOnItsWay);
  const [isTaken, setIsTaken] = useState(false);
  const { refusal, showRefusal, forget, isInDoubt } = useRefusal();

  async function submit(lines: CouponLines, send: () => unknown) {
    const { coupons, price, cashback } = receiptTotals(lines);
    const records = Object.values(lines).map(({ data }) => data);
    setIsTaken(true);
    await AnalyticsService.sendEvent(ANALYTICS_EVENTS.CLICK_SUBMIT_RECEIPT_CASHBACK, {
      CostPoints: price.points,
      cashback: cashback.cash,
      coupons,
      userRedeemMLTries,
      brand_ids: records.map(({ brand_id }) => brand_id),
      brand_names: records.map((record) => getImageBrandLogo(record, brands).brandName),
      coupon_ids: records.map(({ id }) => id),
      coupon_titles: records.map(({ title }) => title),
    });
    await Promise.resolve(send()).catch(showRefusal);
    setIsTaken(false);
  }

  return {
    submit,
    isSubmitting: isTaken || isSending || isOnItsWay,
    isInDoubt,
    // What has no words has been told by a popup.
    refusal: refusal?.message ? refusal : undefined,
    forgetRefusal: forget,
  };
}
