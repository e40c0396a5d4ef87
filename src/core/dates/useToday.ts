import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/appState';
import { serviceTime } from '../time/serviceClock';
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
  const leave = appState.subscribe(pass);
  return () => {
    clearTimeout(next);
    leave();
  };
};

/** Days are those of the user's phone. */
export const today = () => dayjs().startOf('day').valueOf();
export const subscribeToDays = subscribeTo(() => dayjs().add(1, 'day').startOf('day').diff());

/** What ends to the minute is the service's. A calendar would go back an hour in the one that comes twice. */
const thisMinute = () => Math.floor(serviceTime() / MINUTE) * MINUTE;
const subscribeToMinutes = subscribeTo(() => thisMinute() + MINUTE - serviceTime());

/** When the day began. What is written with it is written anew after midnight. */
export const useToday = () => useSyncExternalStore(subscribeToDays, today);

/** When the minute began on the service's clock, for what tells how long is left. */
export const useThisMinute = () => useSyncExternalStore(subscribeToMinutes, thisMinute);
