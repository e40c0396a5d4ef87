import type { PropsWithChildren } from 'react';
import {
  SafeAreaInsetsContext,
  SafeAreaProvider as BrowserSafeArea,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { usePageValue } from '../shared/usePageValue';
import { windowSize } from '../windowSize';

/** Until the browser's are measured; without any, nothing would be drawn before. */
const firstMetrics = { frame: { x: 0, y: 0, ...windowSize }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

function FrameInsets({ children }: PropsWithChildren) {
  const insets = { ...useSafeAreaInsets(), left: 0, right: 0, ...usePageValue('insets') };
  return <SafeAreaInsetsContext value={insets}>{children}</SafeAreaInsetsContext>;
}

/** The browser's own insets, or those of the phone that the sandbox's page draws around the app. */
export const SafeAreaProvider = ({ children }: PropsWithChildren) => (
  <BrowserSafeArea initialMetrics={firstMetrics}>
    <FrameInsets>{children}</FrameInsets>
  </BrowserSafeArea>
);
