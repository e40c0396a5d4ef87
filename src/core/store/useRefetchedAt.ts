import type { Action } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { AppActions } from '../app/appSlice';
import { dayjs } from '../dates/dayjs';
import { useThisMinute } from '../dates/useToday';
import { serviceTime } from '../time/serviceClock';
import { useFetched, type FetchConditions } from './useFetched';

const SECOND = 1000;
const MINUTE = 60 * SECOND;

/**
 * What holds until these times. It is fetched again after each: only the service knows what comes then. What ends with the
 * day is fetched anew with all else.
 */
export function useRefetchedAt(
  times: (string | undefined)[],
  request: (() => Action) & { type: string },
  occasion: FetchConditions = {},
) {
  const dispatch = useDispatch();
  const fetched = useFetched(request, occasion);
  const { isOn = true, eachVisit = false } = occasion;
  const now = useThisMinute();
  // What was over by then has been asked for, or is named nevertheless. A visit asks by itself.
  const since = useRef(eachVisit ? now : 0);
  const renew = useEffectEvent(() => {
    const midnight = dayjs(now).startOf('day').valueOf();
    const hasEnded = times.some((end) => {
      const time = dayjs(end ?? null).valueOf();
      // Some write the day's last second.
      const isMidnight = time > midnight - MINUTE && time <= midnight;
      return time > since.current && time <= now && !isMidnight;
    });
    since.current = now;
    if (!hasEnded || !isOn) return;
    dispatch(AppActions.silenceNextFailure(request.type));
    fetched.onRetry();
  });
  useEffect(() => renew(), [now]);
  const told = times.join();
  // What a new answer names was over when it was written, as far as the service's clock is known: to the second.
  useEffect(() => () => void (since.current = serviceTime() + SECOND), [told]);
  return fetched;
}
