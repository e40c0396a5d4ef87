import { useDispatch } from 'react-redux';
import { AppErrorNotificationActions } from '#/core/appErrorNotification/appErrorNotificationSlice';
import { AppNotificationActions } from '#/core/appNotification/appNotificationSlice';
import { BalanceActions } from '#/features/balance/balanceSlice';
import messages, { useText } from '#/i18n/messages';
import { AnalyticsService } from '#/services/analytics/AnalyticsService';
import { ANALYTICS_EVENTS } from '#/services/analytics/events';
import { IntercomService } from '#/services/chat/IntercomService';
import { BUTTON_VARIANTS } from '#/ui/button/buttonSchema';
import { showAccounts } from '../showAccounts';
import { FETCHING_NOTICE } from './fetchingNotice';

const { bankAccounts, common } = messages.app;

/** What follows on Trustly's page. The chosen account comes later, in the service's list. */
export function useTrustlyOutcomes() {
  const dispatch = useDispatch();
  const text = useText();

  function onSuccess() {
    showAccounts();
    const message = text(bankAccounts.accounts.fetchAccounts);
    dispatch(
      AppNotificationActions.addNotification({ type: FETCHING_NOTICE, message, icon: 'check-circle', loader: true }),
    );
    dispatch(BalanceActions.changeTrustlyInProgressStatus(true));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.REDEEM_MONEY_IFRAME_COMPLETE, { type: 'trustly' });
  }

  function onError() {
    showAccounts();
    dispatch(
      AppErrorNotificationActions.addErrorNotification({
        title: text(bankAccounts.add.error.title),
        body: text(bankAccounts.add.error.body),
        buttonPrimaryText: text(common.button.visitHelpCenter),
        buttonPrimaryIconLeft: 'contact',
        buttonPrimaryVariant: BUTTON_VARIANTS.SECONDARY,
        onPrimaryPress: () => void IntercomService.displayMessageComposer(),
      }),
    );
    dispatch(BalanceActions.changeTrustlyInProgressStatus(false));
    void AnalyticsService.sendEvent(ANALYTICS_EVENTS.REDEEM_MONEY_IFRAME_CANCELED, { type: 'trustly' });
  }

  return { onSuccess, onError };
}
