import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/appState';
import { dayjs } from './dayjs';

type Unit = 'day' | 'minute';

const began = (unit: Unit) => () => dayjs().startOf(unit).valueOf();

/** Tells when another one may have begun: a phone's timers stand still while the app is in the background. */
const subscribeTo = (unit: Unit) => (tell: () => void) => {
  let next: ReturnType<typeof setTimeout>;
  function wait() {
    clearTimeout(next);
    next = setTimeout(pass, dayjs().add(1, unit).startOf(unit).diff(dayjs()));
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

/** When the minute began, for what tells how long is left. */
export const useThisMinute = () => useSyncExternalStore(subscribeToMinutes, thisMinute);
