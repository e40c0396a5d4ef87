import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/appState';
import { dayjs } from './dayjs';

const today = () => dayjs().startOf('day').valueOf();

/** A phone's timers stand still while the app is in the background. */
function subscribe(tell: () => void) {
  let midnight: ReturnType<typeof setTimeout>;
  function wait() {
    midnight = setTimeout(pass, dayjs().add(1, 'day').startOf('day').diff(dayjs()));
  }
  function pass() {
    tell();
    wait();
  }
  wait();
  const leave = appState.subscribe(tell);
  return () => {
    clearTimeout(midnight);
    leave();
  };
}

/** When the day began. What is written with it is written anew after midnight. */
export const useToday = () => useSyncExternalStore(subscribe, today);
