import { useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import type { User } from '#/core/user/User';
import { UserActions } from '#/core/user/userSlice';
import type { RecipientRecord } from './latestRecipients';

export type Lookup = { status: 'idle' | 'running' | 'notFound' | 'found'; recipient?: RecipientRecord };

const IDLE: Lookup = { status: 'idle' };

const found = ({ pk_accounts_id, id, img, fullname, email }: User): Lookup => ({
  status: 'found',
  recipient: { id: pk_accounts_id ?? id, image: img?.source, name: fullname, email },
});

/** Finds a user by e-mail address. A lookup that another profile request overtakes ends as if it had never run. */
export function useRecipientLookup() {
  const dispatch = useDispatch();
  const [lookup, setLookup] = useState(IDLE);
  const started = useRef(0);

  async function handleSearch(email: string) {
    const turn = ++started.current;
    setLookup({ status: 'running' });
    const outcome = await new Promise<Lookup>((end) => {
      const fail = (refusal: unknown) => end(readRefusal(refusal).isCancelled ? IDLE : { status: 'notFound' });
      if (email)
        dispatch(UserActions.getProfile({ email }, (user) => end(user ? found(user) : { status: 'notFound' }), fail));
      else end(IDLE);
    });
    if (turn !== started.current) return IDLE;
    setLookup(outcome);
    return outcome;
  }

  const forgetFailure = () => setLookup((last) => (last.status === 'notFound' ? IDLE : last));

  return { ...lookup, handleSearch, forgetFailure };
}
