import type { View } from 'react-native';

/** Draws a view only while some of it is in the window. Answers how to stop. */
export type DrawInSight = (view: View | null) => void | (() => void);
