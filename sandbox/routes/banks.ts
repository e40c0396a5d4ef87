import { isValidBIC, isValidIBAN } from 'ibantools';
import { accountDocument, accountsOf, addAccount, refuseIfKnown, type NewAccount } from '../bankAccounts';
import { fields } from '../fields';
import { newId } from '../newId';
import { Refusal } from '../Refusal';
import { banks, PAYPAL } from '../seed/banks';
import { OPEN, type Routes } from './Routes';

const NEW_ACCOUNT = fields({
  type: 'text',
  name: 'text',
  bank: 'number',
  accountNumber: 'text',
  accountClearing: 'text',
  country_code: 'text?',
  bankName: 'text?',
  iban: 'text?',
  swift: 'text?',
  paypal_receiver: 'text?',
  paypal_recipient_type: 'text?',
});

const PAYPAL_RECEIVERS = new Map([
  ['EMAIL', /^[^\s@]+@[^\s@]+\.[^\s@]+$/],
  ['PAYPAL_ID', /^\w+$/],
]);

const isDigits = (text: string) => /^\d+$/.test(text);
const invalid = (message: string) => new Refusal('invalid_bank_account', message);

/** The banks, and the accounts that users are paid out to. */
export const bankRoutes: Routes = (app, { state }) => {
  function add(account: NewAccount) {
    refuseIfKnown(state, account);
    return { result: accountDocument(addAccount(state, account)) };
  }

  app.get('/bank', OPEN, () => ({ results: banks }));

  app.get('/bank/accounts', ({ user }) => ({ results: accountsOf(state, user.id).map(accountDocument) }));

  const entered = { schema: { body: NEW_ACCOUNT }, config: { unused: ['personal_information'] } };
  app.post('/bank/accounts', entered, ({ user, body }) => {
    const { type, name, iban, swift = '', paypal_receiver = '', paypal_recipient_type = '' } = body;
    const own = { owner: user.id, type, name, clearing: '-' };

    if (type === 'paypal') {
      if (!PAYPAL_RECEIVERS.get(paypal_recipient_type)?.test(paypal_receiver)) {
        throw invalid('There is no such PayPal account.');
      }
      return add({ ...own, account: paypal_receiver, bank: PAYPAL.bank, bankId: PAYPAL.id });
    }

    if (type !== 'ermolo') throw invalid('There is no such kind of account.');
    const bank = banks.find(({ id }) => id === body.bank);
    if (!bank || bank.country_code !== body.country_code) throw invalid('Choose a bank of the account’s country.');
    if (!(iban ? isValidIBAN(iban) : isDigits(body.accountNumber))) throw invalid('The account number is not valid.');
    const isSwedish = bank.country_code === 'SE';
    if (!isSwedish && !isValidBIC(swift)) throw invalid('The SWIFT code is not valid.');
    return add({
      ...own,
      account: iban ?? body.accountNumber,
      ...(isSwedish && { clearing: body.accountClearing }),
      bank: body.bankName ?? bank.bank,
      bankId: bank.id,
    });
  });

  app.delete('/bank/accounts/:id', { schema: { params: fields({ id: 'number' }) } }, ({ user, params }) => {
    const account = accountsOf(state, user.id).find(({ id }) => id === params.id);
    if (!account) throw new Refusal('bank_account_not_found', 'There is no such account.', { status: 404 });
    state.bankAccounts = state.bankAccounts.filter((one) => one !== account);
    return {};
  });

  app.post('/trustly/selectAccount', ({ user, protocol, host }) => {
    const id = newId();
    state.accountOrders.push({ id, owner: user.id });
    return { result: { url: `${protocol}://${host}/page/selectAccount/index.html?order=${id}` } };
  });

  app.post(
    '/trustly/registerAccount',
    { schema: { body: fields({ firstname: 'text', lastname: 'text', bankDetails: 'record' }) } },
    ({ user, body: { firstname, lastname, bankDetails } }) => {
      const account = String(bankDetails.accountNumber);
      const hasClearing = bankDetails.countryCode === 'SE' || bankDetails.countryCode === 'UK';
      const clearing = hasClearing ? String(bankDetails.bankNumber) : '-';
      if (!(hasClearing ? isDigits(clearing) && isDigits(account) : isValidIBAN(account))) {
        throw new Refusal('trustly_error', 'Something unexpected happened with Trustly.');
      }
      return add({ owner: user.id, type: 'trustly', name: `${firstname} ${lastname}`, account, clearing });
    },
  );
};
