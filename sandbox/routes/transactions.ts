import jwt from 'jsonwebtoken';
import { debugKey } from '../../tools/signingKey';
import { fields } from '../fields';
import { bookEntries } from '../ledger';
import { entriesFor, type Transaction } from '../payments';
import { Refusal } from '../Refusal';
import type { User } from '../seed/users';
import { sign } from '../signedText';
import type { Routes } from './Routes';

export const transactionRoutes: Routes = (app, sandbox) => {
  const { state, signingKey } = sandbox;
  const keys = [signingKey, debugKey()].filter((key) => key !== undefined);

  /**
   * By a library, so that a fault in the app's own signing can't be repeated here. The answer is signed by the service,
   * and with fields of the caller's choice it would pass for anybody's access token.
   */
  function verify(token: string): Transaction & { built?: unknown } {
    for (const key of keys) {
      try {
        const { source, target, value, built } = Object(jwt.verify(token, key, { algorithms: ['HS256'] }));
        return { source, target, value, built };
      } catch {
        // Perhaps with the other one.
      }
    }
    throw new Refusal('invalid_signature', 'The transaction is not signed with the key of this service.');
  }

  function book(user: User, transaction: Transaction, id?: string) {
    const entries = entriesFor(state, user, transaction);
    const transaction_id = id ?? entries[0]!.id;
    bookEntries(sandbox, ...entries.map((entry) => ({ ...entry, transaction_id })));
    return { result: sign({ ...transaction, transaction_id, status: 'SUCCESS' }) };
  }

  const withToken = { schema: { body: fields({ transaction_token: 'text' }) } };

  app.post('/transactions/simple', withToken, ({ user, body }) => book(user, verify(body.transaction_token)));

  app.post('/transactions/build', withToken, ({ user, body }) => {
    const transaction = verify(body.transaction_token);
    return { result: sign({ ...transaction, built: entriesFor(state, user, transaction)[0]!.id, status: 'BUILT' }) };
  });

  app.post('/transactions/execute', { schema: { body: fields({ transaction_state: 'text' }) } }, ({ user, body }) => {
    const { built, ...transaction } = verify(body.transaction_state);
    const isOpen = typeof built === 'string' && state.history.every(({ transaction_id }) => transaction_id !== built);
    return isOpen ? book(user, transaction, built) : { result: sign({ status: 'FAIL' }) };
  });
};
