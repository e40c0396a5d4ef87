import type { Action, Middleware } from '@reduxjs/toolkit';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FormSubmissionError } from '#/api/rest/FormSubmissionError';
import { AppSettingsActions } from '#/core/appSettings/appSettingsSlice';
import { navigate } from '#/core/navigation/navigationService';
import { makeStore } from '#test/makeStore';
import { renderIn } from '#test/renderIn';
import { changedResult } from '#test/stateAfter';
import { BanksActions } from '../banksSlice';
import { CreateBankAccountManualTrustly } from './CreateBankAccountManualTrustly';
import { VyBankAccountsCreateAccountManually } from './VyBankAccountsCreateAccountManually';

jest.mock('#/core/navigation/navigationService');

const HOLDER = { 'Full name': 'A B', 'Street address': 'Way 1', 'ZIP code': '1', City: 'Town' };
const NAMES = { 'First name': 'A', 'Last name': 'B' };

test.each([
  [
    VyBankAccountsCreateAccountManually,
    'NO',
    { 'Account name': 'Mine', IBAN: '\u200fno83 3000 1234 567 ', Swift: 'fjorno22 ', ...HOLDER },
    { iban: 'NO8330001234567', swift: 'FJORNO22' },
  ],
  [
    VyBankAccountsCreateAccountManually,
    'SE',
    { 'Account name': 'Mine', 'Clearing number': '\u200b8123-4 ', 'Account number': '123 456 78' },
    { accountClearing: '8123-4', accountNumber: '0012345678' },
  ],
  [
    CreateBankAccountManualTrustly,
    'UK',
    { ...NAMES, 'Clearing number': '20-15-55', 'Account number': '1234 5678' },
    { bankDetails: { countryCode: 'UK', bankNumber: '201555', accountNumber: '12345678' } },
  ],
])('numbers are taken as banks write them (%#)', async (Form, country, typed, sent) => {
  const actions: Action[] = [];
  const record: Middleware = () => (next) => (action) => next((actions.push(action as Action), action));
  const store = makeStore({ middleware: record });
  store.dispatch(AppSettingsActions.setCountry(country));
  const bank = { id: 2, bank: 'Own', identifier: 'FSPA', country_code: country };
  store.dispatch(BanksActions.getBanksSuccess(changedResult([bank])));
  renderIn(store, <Form />);

  const choose = screen.queryByTestId('AddBankAccount_textInput_BankName');
  if (choose) {
    fireEvent.press(choose);
    const { onChange } = jest.mocked(navigate).mock.lastCall![1] as unknown as { onChange: (bank: string) => void };
    await act(async () => onChange('FSPA'));
  }
  for (const [label, text] of Object.entries(typed)) fireEvent.changeText(screen.getByLabelText(label), text);
  await act(async () => fireEvent.press(screen.getByText('Add bank account')));

  const isSent = ({ type }: Action) => /\/CREATE_(TRUSTLY_)?ACCOUNT$/.test(type);
  expect(actions.find(isSent)).toMatchObject({ data: sent });
  for (const [label, text] of Object.entries(typed)) expect(screen.getByLabelText(label)).toHaveProp('value', text);
});

test('an IBAN with a wrong digit is named when Trustly refuses it', async () => {
  const errors = { _error: 'Something happened.', errorFull: '', errorCode: 'trustly_error', isFinal: true };
  const refuse: Middleware = () => (next) => (action) => {
    const { reject } = action as { reject?: (reason: unknown) => void };
    return reject ? reject(new FormSubmissionError(errors)) : next(action);
  };
  const store = makeStore({ middleware: refuse });
  store.dispatch(AppSettingsActions.setCountry('IT'));
  renderIn(store, <CreateBankAccountManualTrustly />);

  async function send(IBAN: string) {
    const typed = Object.entries({ ...NAMES, IBAN });
    for (const [label, text] of typed) fireEvent.changeText(screen.getByLabelText(label), text);
    await act(async () => fireEvent.press(screen.getByText('Add bank account')));
  }
  await send('IT60X0542811101000000123457');
  expect(screen.getByText('Enter the correct account number')).toBeVisible();
  await send('IT60X0542811101000000123456');
  expect(screen.getByText('Something happened.')).toBeVisible();
});
