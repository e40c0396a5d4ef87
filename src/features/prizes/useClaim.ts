import { useState } from 'react';
import { readRefusal } from '#/api/rest/readRefusal';
import { useRequest } from '#/core/store/useRequest';
import { useSelect } from '#/core/store/useSelect';
import { selectClaimLotteryPrizeLoading } from '#/features/challenges/lotteriesSelectors';
import { LotteryActions } from '#/features/challenges/lotteriesSlice';
import messages, { useText } from '#/i18n/messages';
import type { ContactDetails } from './contactDetails';

export function useClaim(lotteryHistoryId: string) {
  const text = useText();
  const send = useRequest(LotteryActions.claimLotteryPrize);
  const inProgress = useSelect(selectClaimLotteryPrizeLoading);
  const [isDone, setIsDone] = useState(false);
  const [error, setError] = useState<string>();

  function claim(contactDetails?: ContactDetails) {
    setError(undefined);
    return send({ lotteryHistoryId, contactDetails }).then(
      () => setIsDone(true),
      (refusal: unknown) => {
        const { message, isCancelled } = readRefusal(refusal);
        if (!isCancelled) setError(message || text(messages.app.form.error.unknown));
      },
    );
  }
  return { claim, inProgress, isDone, error };
}
