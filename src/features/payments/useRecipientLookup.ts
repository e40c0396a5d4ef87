import { useRef, useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import { useRequest } from '#/ui/useRequest';
import type { RecipientRecord } from './latestRecipients';

export type Lookup = { status: 'idle' | 'running' | 'notFound' | 'found'; recipient?: RecipientRecord };

const IDLE: Lookup = { status: 'idle' };
const NOT_FOUND: Lookup = { status: 'notFound' };

const found = ({ pk_accounts_id, id, img, fullname, email }: User): Lookup => ({
  status: 'found',
  recipient: { id: pk_accounts_id ?? id, image: img?.source, name: fullname, email },
});

/** Finds a user by e-mail address. A lookup that another profile request overtakes ends as if it had never run. */
export function useRecipientLookup() {
  const { send } = useRequest(UserActions.getProfile);
  const [lookup, setLookup] = useState(IDLE);
  const started = useRef(0);

  async function handleSearch(email: string) {
    const turn = ++started.current;
    setLookup({ status: 'running' });
    let outcome = IDLE;
    const fail = (refusal: unknown) => {
      const { isCancelled, message } = readRefusal(refusal);
      // Without a message nobody was asked, and the user has been told why.
      if (!isCancelled && message) outcome = NOT_FOUND;
      return true;
    };
    const answer = email ? await send({ email }, fail) : undefined;
    if (answer) outcome = answer.result ? found(answer.result) : NOT_FOUND;
    if (turn !== started.current) return IDLE;
    setLookup(outcome);
    return outcome;
  }

  /** Money must not go to whom an earlier text has found. */
  function forget() {
    started.current++;
    setLookup(IDLE);
  }

  return { ...lookup, handleSearch, forget };
}
