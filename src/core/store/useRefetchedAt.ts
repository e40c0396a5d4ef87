import type { Action } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useState } from 'react';
import { dayjs } from '../dates/dayjs';
import { useThisMinute } from '../dates/useToday';
import { useFetched, type FetchConditions } from './useFetched';

const MINUTE = 60_000;

/**
 * What holds until these times. It is fetched again after each: only the service knows what comes then. What ends with the
 * day is fetched anew with all else.
 */
export function useRefetchedAt(
  times: (string | undefined)[],
  request: (() => Action) & { type: string },
  occasion: FetchConditions = {},
) {
  const fetched = useFetched(request, occasion);
  const { isOn = true, eachVisit = false } = occasion;
  const now = useThisMinute();
  // A visit asks by itself, and the service may go on naming what was over by then.
  const [since] = useState(eachVisit ? now : 0);
  const midnight = dayjs(now).startOf('day').valueOf();
  function isOver(end?: string) {
    const time = dayjs(end ?? null).valueOf();
    // Some write the day's last second.
    const isMidnight = time > midnight - MINUTE && time <= midnight;
    return time > since && time <= now && !isMidnight;
  }
  const over = times.filter(isOver).join();
  const renew = useEffectEvent(() => {
    if (over && isOn) fetched.onRetry();
  });
  useEffect(() => renew(), [over]);
  return fetched;
}
