import type { Action } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { dayjs } from '../dates/dayjs';
import { useThisMinute } from '../dates/useToday';
import { useFetched, type Occasion } from './useFetched';

/** What holds until these times. It is fetched again after each: only the service knows what comes then. */
export function useFetchedUntil(
  ends: (string | undefined)[],
  request: (() => Action) & { type: string },
  occasion: Occasion = {},
) {
  const fetched = useFetched(request, occasion);
  const { isOn = true } = occasion;
  const now = useThisMinute();
  const over = ends.filter((end) => end && dayjs(end).valueOf() <= now).join();
  const renew = useEffectEvent(() => {
    if (over && isOn) fetched.onRetry();
  });
  useEffect(() => renew(), [over]);
  return fetched;
}
