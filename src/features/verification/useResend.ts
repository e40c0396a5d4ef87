import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { readRefusal } from '#/api/rest/readRefusal';
import { normalizePhoneNumber } from '#/core/phone/normalizePhoneNumber';
import { UserActions } from '#/core/user/userSlice';

const SECONDS_BETWEEN_CODES = 59;

/** Sends the number a new code, once the countdown since the last one has run out. */
export function useResend(number: string, onNotSent: () => void) {
  const dispatch = useDispatch();
  const [counter, setCounter] = useState(SECONDS_BETWEEN_CODES);

  useEffect(() => {
    if (!counter) return;
    const timer = setTimeout(setCounter, 1000, counter - 1);
    return () => clearTimeout(timer);
  }, [counter]);

  const restart = () => setCounter(SECONDS_BETWEEN_CODES);

  function fail(rejection: unknown) {
    setCounter(0);
    if (!readRefusal(rejection).isCancelled) onNotSent();
  }

  function requestNewCode() {
    if (counter) return;
    restart();
    dispatch(UserActions.requestCode({ phone: normalizePhoneNumber(number) }, restart, fail));
  }

  return { counter, requestNewCode };
}
