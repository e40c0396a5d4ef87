import { deactivateKeepAwake, ExpoKeepAwakeTag, useKeepAwake as useExpoKeepAwake } from 'expo-keep-awake';
import { useEffect } from 'react';

/** Keeps the display on while the component is there. */
export function useKeepAwake() {
  // An Android app that has been closed can't let go of it, and what is still held would not be taken anew.
  useEffect(() => void deactivateKeepAwake().catch(() => undefined), []);
  useExpoKeepAwake(ExpoKeepAwakeTag, { suppressDeactivateWarnings: true });
}
