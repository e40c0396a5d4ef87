import type { PropsWithChildren } from 'react';
import {
  SafeAreaInsetsContext,
  SafeAreaProvider as BrowserSafeArea,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { usePageValue } from '../shared/usePageValue';

function FrameInsets({ children }: PropsWithChildren) {
  const insets = { ...useSafeAreaInsets(), ...usePageValue('insets') };
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}

/** The browser's own insets, or those of the phone that the sandbox's page draws around the app. */
export const SafeAreaProvider = ({ children }: PropsWithChildren) => (
  <BrowserSafeArea>
    <FrameInsets>{children}</FrameInsets>
  </BrowserSafeArea>
);
