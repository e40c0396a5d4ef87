import { useEffect, useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { normalizePhoneNumber } from '#/core/phone/normalizePhoneNumber';
import { UserActions } from '#/core/user/userSlice';
import { useRequest } from '#/ui/useRequest';

const PAUSE_BETWEEN_CODES = 59_000;

/**
 * Sends the number a new code, once the countdown since the last one has run out. It goes by the clock, since a phone
 * holds the timers back while its user looks for the code in another app.
 */
export function useResendPhoneCode(number: string, onNotSent: (why: string) => void) {
  const { send } = useRequest(UserActions.requestCode);
  const [now, setNow] = useState(() => Date.now());
  const [end, setEnd] = useState(now + PAUSE_BETWEEN_CODES);
  const counter = Math.max(0, Math.round((end - now) / 1000));
  const isWaiting = counter > 0;

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setInterval(() => setNow(Date.now()), 1000);
    return () => clearInterval(timer);
  }, [isWaiting]);

  function restart() {
    setNow(Date.now());
    setEnd(Date.now() + PAUSE_BETWEEN_CODES);
  }

  function fail(rejection: unknown) {
    setEnd(0);
    const { isCancelled, message } = readRefusal(rejection);
    if (!isCancelled) onNotSent(message);
    return true;
  }

  async function requestNewCode() {
    if (isWaiting) return;
    restart();
    if (await send({ phone: normalizePhoneNumber(number) }, fail)) restart();
  }

  return { counter, requestNewCode };
}
