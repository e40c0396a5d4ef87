import type { View } from 'react-native';
import type { NoteHeading, SpokenProps } from './types';

/** No browser tells. A journey may say so. */
export const isScreenReaderOn = async () => Boolean(globalThis.standIns?.screenReader?.isOn);

// A browser finds headings and news by their roles.
export const noteHeading: NoteHeading | undefined = undefined;
export const readFrom = (_area: View | null) => undefined;
export const Spoken = (_news: SpokenProps) => null;
