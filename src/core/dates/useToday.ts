import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/appState';
import { serviceTime, subscribeToCorrections } from '../time/serviceClock';
import { dayjs } from './dayjs';

const MINUTE = 60_000;

/** Tells when another one may have begun: a phone's timers stand still while the app is in the background. */
const subscribeTo = (untilNext: () => number) => (tell: () => void) => {
  let next: ReturnType<typeof setTimeout>;
  function wait() {
    clearTimeout(next);
    next = setTimeout(pass, untilNext());
  }
  function pass() {
    tell();
    wait();
  }
  wait();
  const endings = [appState.subscribe(pass), subscribeToCorrections(pass)];
  return () => {
    clearTimeout(next);
    endings.forEach((end) => end());
  };
};

/** When the day of a moment began where the user is. Phones' clocks may be a day ahead. */
export const startOfDay = (moment: number) => dayjs(serviceTime(moment)).startOf('day').valueOf();
export const today = () => startOfDay(Date.now());
export const subscribeToDays = subscribeTo(
  () => dayjs(serviceTime()).add(1, 'day').startOf('day').valueOf() - serviceTime(),
);

/** What ends to the minute is the service's. A calendar would go back an hour in the one that comes twice. */
const thisMinute = () => Math.floor(serviceTime() / MINUTE) * MINUTE;
const subscribeToMinutes = subscribeTo(() => thisMinute() + MINUTE - serviceTime());

/** When the day began. What is written with it is written anew after midnight. */
export const useToday = () => useSyncExternalStore(subscribeToDays, today);

/** When the minute began on the service's clock, for what tells how long is left. */
export const useThisMinute = () => useSyncExternalStore(subscribeToMinutes, thisMinute);
