import { navigateAnotherStackWithParams } from '#/core/navigation/navigationService';
import { BALANCE, BALANCE_TRANSACTION_RECEIPT } from '#/core/routes';
import messages, { useText, type FormatText } from '#/i18n/messages';
import { askUser } from '#/ui/askUser';
import { crashReporter } from '#/platform/crashReporter';
import type { ReceiptParty } from './transactionReceipt';
import type { TransactionData } from './TransactionData';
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
  /** Tells analytics. */
  report?: (paid: TransactionData) => Promise<unknown>;
};

/**
 * The one way of all money forms: ask, pay, show the receipt. A form returns `pay`'s promise from its `onSubmit`, which
 * locks it from the tap to the end and shows a refusal's text.
 */
export function usePayment() {
  const text = useText();
  const { run, ...transaction } = useTransaction();

  async function pay({ question, party, report, ...payment }: Order) {
    if (!(await confirm(question, text))) return;
    const transactionData = await run(payment);
    // It is paid: whatever fails from here on must not reach the form.
    try {
      await report?.(transactionData).catch(() => {});
      // The answer may be late, and find the user in another tab.
      navigateAnotherStackWithParams(BALANCE, BALANCE_TRANSACTION_RECEIPT, { transactionData, ...party });
    } catch (failure) {
      if (failure instanceof Error) crashReporter.notify(failure);
    }
  }

  return { ...transaction, pay };
}
