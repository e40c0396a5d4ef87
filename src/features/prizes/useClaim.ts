import { useState } from 'react';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import { useRefusal } from '#/ui/useRefusal';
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
  const { refusal, showRefusal, forget } = useRefusal();

  function claim(contactDetails?: ContactDetails) {
    forget();
    return run({ lotteryHistoryId, contactDetails }).then(() => setIsDone(true), showRefusal);
  }
  const unknown = refusal && !refusal.isOffline && text(messages.app.form.error.unknown);
  return { claim, inProgress: isRunning, isDone, error: refusal?.message || unknown || undefined };
}
