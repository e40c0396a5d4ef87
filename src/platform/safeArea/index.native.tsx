import { useEffect, type PropsWithChildren } from 'react';
import { Platform, View } from 'react-native';
import {
  SafeAreaFrameContext,
  SafeAreaInsetsContext,
  SafeAreaProvider as WholeWindow,
  useSafeAreaFrame,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { colors } from '#/assets/colors';
import { noteLeftBar } from '../windowSize';

/** Dark and light icons can both be read on it. */
const borderColor = colors.BACKGROUND_GREEN_MEDIUM;

/** An iPhone that folds has its status bar at a side, where headers have their buttons. The app stands beside it. */
function BesideBars({ children }: PropsWithChildren) {
  const { left, right, ...insets } = useSafeAreaInsets();
  const { width, ...frame } = useSafeAreaFrame();
  useEffect(() => noteLeftBar(left), [left]);
  return (
    <View style={{ flex: 1, borderLeftWidth: left, borderRightWidth: right, borderColor }}>
      <SafeAreaFrameContext value={{ ...frame, width: width - left - right }}>
        <SafeAreaInsetsContext value={{ ...insets, left: 0, right: 0 }}>{children}</SafeAreaInsetsContext>
      </SafeAreaFrameContext>
    </View>
  );
}

/** To Android the bent glass at both sides of some phones is such a bar, too. */
export const SafeAreaProvider = ({ children }: PropsWithChildren) => (
  <WholeWindow>{Platform.OS === 'ios' ? <BesideBars>{children}</BesideBars> : children}</WholeWindow>
);
