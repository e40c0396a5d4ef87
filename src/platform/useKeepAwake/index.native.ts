import { useKeepAwake as useExpoKeepAwake } from 'expo-keep-awake';

/** Keeps the display on while the component is there. An Android app that has just been closed can't let go of it. */
export const useKeepAwake = () => useExpoKeepAwake(undefined, { suppressDeactivateWarnings: true });
