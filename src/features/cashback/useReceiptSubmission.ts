import { useState } from 'react';
import { useSelector } from 'react-redux';
import { selectRequestStatus } from '#/core/store/phases';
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
import { ReceiptsActions } from './receiptsSlice';

/**
 * For a button that sends a receipt: `submit` reports the press and then sends, and is busy from the press to the
 * outcome. A refusal is there to show until it is forgotten.
 */
export function useReceiptSubmission() {
  const brands = useSelect(selectBrands);
  const userRedeemMLTries = useSelect(selectUserRedeemMLTries);
  const isSending = useSelect(selectReceiptFormSubmitting);
  // The slice's flag ends with a change to any receipt. Another photo of a new one would be another receipt.
  const isNewOneOnItsWay = useSelector(selectRequestStatus(ReceiptsActions.createReceipt)) === 'asked';
  const [isTaken, setIsTaken] = useState(false);
  const { refusal, showRefusal, forget } = useRefusal();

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
    isSubmitting: isTaken || isSending || isNewOneOnItsWay,
    // What has no words has been told by a popup.
    refusal: refusal?.message ? refusal : undefined,
    forgetRefusal: forget,
  };
}
