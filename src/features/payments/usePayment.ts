import { replace } from '#/core/navigation/navigationService';
import { BALANCE_TRANSACTION_RECEIPT } from '#/core/routes';
import messages, { useText, type FormatText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import type { ReceiptParty } from './transactionReceipt';
import { useTransaction, type Payment } from './useTransaction';

const { navigation } = messages.app.commons;

type Question = { title?: string; message: string; /** "Yes" when absent. */ yes?: string; testID?: string };

const confirm = ({ title = '', message, yes, testID }: Question, text: FormatText) =>
  askUser(title, message, [
    { text: text(navigation.cancel), style: 'cancel' },
    { text: yes ?? text(navigation.yes), testID },
  ]);

type Order = Payment & {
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
  const { run, ...transaction } = useTransaction();

  async function pay({ question, party, ...payment }: Order) {
    if (!(await confirm(question, text))) return;
    const transactionData = await run(payment);
    // In the form's place: whoever goes back must not find it filled, and pay again.
    replace(BALANCE_TRANSACTION_RECEIPT, { transactionData, ...party });
  }

  return { ...transaction, pay };
}
