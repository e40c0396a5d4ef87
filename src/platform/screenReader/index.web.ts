import type { MoveScreenReaderTo, NoteHeading, SpokenProps } from './types';

/** No browser tells. A journey may say so. */
export const isScreenReaderOn = async () => Boolean(globalThis.standIns?.screenReader?.isOn);

// A browser finds headings and news by their roles.
export const noteHeading: NoteHeading | undefined = undefined;
export const moveScreenReaderTo: MoveScreenReaderTo = () => undefined;
export const Spoken = (_news: SpokenProps) => null;
export const useAriaLiveOnChange = (_value: unknown) => 'polite' as const;
export const useAriaLiveAboveHeading = () => undefined; // it begins at the sheet's top
export const liveRegionProps = (_heard: object) => ({});
export const phonesOnly = (_props: object) => ({});
export const roleOnPhone = <Role extends string>(role: Role) => role;
export const nameOfFilledBox = (_name?: string) => ({});
export const silent = {};
export const namedPicture = (_name?: string) => ({});
