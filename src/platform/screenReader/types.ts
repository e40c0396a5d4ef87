import type { Text, View } from 'react-native';

/** How a reader tells of what comes to a part of the screen: once it has finished its sentence, or at once. */
export type Politeness = 'polite' | 'assertive';

export type SpokenProps = { words: string; politeness: Politeness };

/** The `ref` of a heading. */
export type NoteHeading = (heading: Text | View | null) => void | (() => void);

/**
 * Sends a phone's reader to the heading of a screen that has come, or of a sheet that has come over it. Its answer is
 * called when that leaves.
 */
export type MoveScreenReaderTo = (area: View | null, isOverScreen?: boolean) => void | (() => void);
