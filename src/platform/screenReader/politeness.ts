import { createContext } from 'react';
import type { ViewProps } from 'react-native';
import type { Politeness } from './types';

export type LiveRegionProps = Pick<ViewProps, 'role' | 'aria-live'>;

/** Whether a view's texts are told to a screen reader's user when they come or change. */
export function politenessOf({ role, 'aria-live': live }: LiveRegionProps): Politeness | undefined {
  if (live) return live === 'off' ? undefined : live;
  if (role === 'alert') return 'assertive';
  return role === 'status' ? 'polite' : undefined;
}

/** The kind of news that the views around a text make of it. */
export const LiveRegionContext = createContext<Politeness | undefined>(undefined);
