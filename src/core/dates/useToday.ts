import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/appState';
import { serviceTime } from '../time/serviceClock';
import { dayjs } from './dayjs';

type Unit = 'day' | 'minute';

/** Days are those of the user's phone. What ends to the minute is the service's. */
const clockOf = (unit: Unit) => dayjs(unit === 'day' ? Date.now() : serviceTime());

const began = (unit: Unit) => () => clockOf(unit).startOf(unit).valueOf();

/** Tells when another one may have begun: a phone's timers stand still while the app is in the background. */
const subscribeTo = (unit: Unit) => (tell: () => void) => {
  let next: ReturnType<typeof setTimeout>;
  function wait() {
    clearTimeout(next);
    next = setTimeout(pass, clockOf(unit).add(1, unit).startOf(unit).diff(clockOf(unit)));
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

export const today = began('day');
export const subscribeToDays = subscribeTo('day');
const thisMinute = began('minute');
const subscribeToMinutes = subscribeTo('minute');

/** When the day began. What is written with it is written anew after midnight. */
export const useToday = () => useSyncExternalStore(subscribeToDays, today);

/** When the minute began on the service's clock, for what tells how long is left. */
export const useThisMinute = () => useSyncExternalStore(subscribeToMinutes, thisMinute);
