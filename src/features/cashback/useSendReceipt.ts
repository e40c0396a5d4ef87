import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import { ReceiptsActions } from './receiptsSlice';

/** Hands a new receipt in. */
export function useSendReceipt() {
  const text = useText();
  const { run } = useRequest(ReceiptsActions.createReceipt, () => ({
    message: text(messages.app.cashback.cashOnWay),
    icon: 'check',
    type: 'success',
  }));
  return run;
}
