import { useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { useRequest } from '#/ui/useRequest';
import type { ContactDetails } from './contactDetails';

const { done } = messages.app.challenges.claim;

export function useClaim(lotteryHistoryId: string, lotteryName = '', isShipped = false) {
  const text = useText();
  const { run, isRunning } = useRequest(
    LotteryActions.claimLotteryPrize,
    () => ({ message: text(isShipped ? done.shipped : done.paid), icon: 'check' }),
    lotteryName,
  );
  const [isDone, setIsDone] = useState(false);
  const [error, setError] = useState<string>();

  function claim(contactDetails?: ContactDetails) {
    setError(undefined);
    return run({ lotteryHistoryId, contactDetails }).then(
      () => setIsDone(true),
      (refusal: unknown) => {
        const { message, isCancelled } = readRefusal(refusal);
        if (!isCancelled) setError(message || text(messages.app.form.error.unknown));
      },
    );
  }
  return { claim, inProgress: isRunning, isDone, error };
}
