import type { NoteHeading, ReadFrom, SpokenProps } from './types';

/** No browser tells. A journey may say so. */
export const isScreenReaderOn = async () => Boolean(globalThis.standIns?.screenReader?.isOn);

// A browser finds headings and news by their roles.
export const noteHeading: NoteHeading | undefined = undefined;
export const readFrom: ReadFrom = () => undefined;
export const Spoken = (_news: SpokenProps) => null;
export const useNewsOfChanges = (_value: unknown) => 'polite' as const;
export const useNewsAboveHeading = () => undefined; // it begins at the sheet's top
export const toldToReader = (_heard: object) => ({});
export const onPhones = (_props: object) => ({});
export const silent = {};
export const namedPicture = (_name?: string) => ({});
