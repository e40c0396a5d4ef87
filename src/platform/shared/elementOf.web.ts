import type { View } from 'react-native';

/** What a view is in the page; tests draw none. */
export const elementOf = (view: View | null) =>
  view && 'inert' in view ? (view as unknown as HTMLElement) : undefined;
