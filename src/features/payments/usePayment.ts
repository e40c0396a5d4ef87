import { replaceScreen } from '#/core/navigation/navigationService';
import { useOwnScreen } from '#/core/navigation/useOwnScreen';
import { BALANCE_TRANSACTION_RECEIPT } from '#/core/routes';
import { requireCovered } from '#/features/balance/amountRules';
import type { Amount } from '#/features/balance/useMoney';
import messages, { useText } from '#/i18n/messages';
import type { ReceiptParty } from './transactionReceipt';
import { useAskBeforePaying } from './useAskBeforePaying';
import { useTransaction, type Payment } from './useTransaction';

const { navigation } = messages.app.commons;

type Question = { title?: string; message: string; /** "Yes" when absent. */ yes?: string; testID?: string };

type Order = Payment & {
  /** As typed. */
  amount: Amount;
  /** In the same unit. */
  balance: number;
  question: Question;
  /** Whom the receipt names. */
  party: ReceiptParty;
};

/**
 * The one way of all money forms: ask, pay, show the receipt. A form returns `pay`'s promise from its `onSubmit`, which
 * locks it from the tap to the end and shows a refusal's text.
 */
export function usePayment() {
  const text = useText();
  const ask = useAskBeforePaying();
  const form = useOwnScreen();
  const { run, findLostKey, ...transaction } = useTransaction();

  const confirm = ({ title = '', message, yes, testID }: Question, lostKey?: string) =>
    ask(lostKey, title, message, [
      { text: text(navigation.cancel), style: 'cancel' },
      { text: yes ?? text(navigation.yes), testID },
    ]);

  async function pay({ amount, balance, question, party, onPaid, ...payment }: Order) {
    requireCovered(amount, balance);
    if (!(await confirm(question, findLostKey(payment)))) return;
    await run({
      ...payment,
      onPaid(transactionData) {
        // In the form's place, also where a link has covered it: whoever goes back must not find it filled, and pay again.
        replaceScreen(form(), BALANCE_TRANSACTION_RECEIPT, { transactionData, ...party });
        return onPaid?.(transactionData);
      },
    });
  }

  return { ...transaction, pay };
}
