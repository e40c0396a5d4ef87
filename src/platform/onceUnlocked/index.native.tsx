import { useEffect, useState, type ComponentType } from 'react';
import { createMMKV } from 'react-native-mmkv';
import { appState } from '../appState';
import { waitForForeground } from '../shared/waitForForeground';
import { splash } from '../splash';
import type { OnceUnlocked } from './types';

/** A store that was opened too early stays empty until the app ends, so another one is tried. */
function isLocked() {
  if (appState.current !== 'background') return false;
  try {
    createMMKV({ id: 'lock' }).set('is', 'open');
    return false;
  } catch {
    return true;
  }
}

/**
 * An iPhone can start the app for a push before it is first unlocked after a restart. Nothing can be read then, and the
 * app would take its user for a new one and delete their token.
 */
export const onceUnlocked: OnceUnlocked = (load) => {
  if (!isLocked()) return load();
  splash.hold();
  return function Locked() {
    const [App, setApp] = useState<ComponentType>();
    useEffect(() => void waitForForeground().then(() => setApp(load)), []);
    return App ? <App /> : null;
  };
};
