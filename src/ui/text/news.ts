import { createContext, useState } from 'react';
import { Platform, type TextProps, type ViewProps } from 'react-native';
import type { News } from '#/platform/screenReader/types';

type Props = Pick<ViewProps | TextProps, 'role' | 'accessibilityRole' | 'aria-live' | 'accessibilityLiveRegion'>;

/** Whether a view's texts are told to a screen reader's user when they come or change. */
export function newsOf({ role, accessibilityRole, ...props }: Props): News | undefined {
  const live = props['aria-live'] ?? props.accessibilityLiveRegion;
  if (live) return live === 'polite' || live === 'assertive' ? live : undefined;
  if (role === 'alert' || accessibilityRole === 'alert') return 'assertive';
  return role === 'status' ? 'polite' : undefined;
}

/** Android knows no news by a role, and reads what can be pressed only if it is news itself. */
export const liveRegion = (news: News | undefined) =>
  Platform.OS === 'android' && news ? { accessibilityLiveRegion: news } : null;

/** The `aria-live` of what is read with its screen. Android speaks whatever comes, and is to speak of changes only. */
export function useNewsOfChanges(value: unknown) {
  const [first] = useState(value);
  const [hasChanged, setHasChanged] = useState(false);
  if (!hasChanged && value !== first) setHasChanged(true);
  return Platform.OS === 'android' && !hasChanged ? 'off' : 'polite';
}

/** The kind of news that the views around a text make of it. */
export const InNews = createContext<News | undefined>(undefined);
