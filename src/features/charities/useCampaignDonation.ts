import { useState } from 'react';
import { useDispatch } from 'react-redux';
import type { CharityCampaign } from '#/api/records/charity';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { useWhen } from '#/core/components/useWhen';
import { useSelect } from '#/core/store/useSelect';
import { transactionType } from '#/features/payments/TransactionData';
import { useTransaction } from '#/features/payments/useTransaction';
import { selectRecycleReceiptId } from '#/features/scanner/scannerSelectors';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { useRefusal } from '#/ui/useRefusal';
import { CharitiesActions } from './charitiesSlice';

/** Gives the Coins of the last drop-off to a campaign, once, after a sheet has asked. */
export function useCampaignDonation({ _id: campaignId, company }: CharityCampaign, points: number) {
  const dispatch = useDispatch();
  const { run, source, isRunning } = useTransaction();
  const lastReceipt = useSelect(selectRecycleReceiptId);
  const receiptId = typeof lastReceipt === 'object' ? undefined : lastReceipt;
  const [isAsking, setIsAsking] = useState(false);
  const [isDonated, setIsDonated] = useState(false);
  const { refusal, showRefusal, forget, isFoundDone } = useRefusal();

  function onPaid() {
    setIsAsking(false);
    setIsDonated(true);
    dispatch(CharitiesActions.getCharityButtonDetails());
    dispatch(AppSettingsActions.setPendingLocalPoints(0));
  }

  // A donation that got lost, and that the history has.
  useWhen(isFoundDone, onPaid);

  function onRefused(error: unknown) {
    if (!showRefusal(error)) return;
    setIsAsking(true);
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHARITY_BUTTON_ERROR, { error });
  }

  function donate() {
    forget();
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.CHARITY_BUTTON_CLICK_CONFIRM, {
      amount: points,
      campaignId,
      receiptId,
    });
    run({
      target: { account_email: company?.email ?? '' },
      value: {
        account_id: source.account_id,
        cash: 0,
        points,
        type: transactionType.DONATION_CAMPAIGN,
        donation_campaign_id: campaignId,
        receipt_id: receiptId,
      },
      onPaid,
    }).catch(onRefused);
  }

  return {
    isAsking,
    setIsAsking,
    isRunning,
    isDonated,
    refusal: refusal?.message,
    donate,
  };
}

export type CampaignDonation = ReturnType<typeof useCampaignDonation>;
