import { useEffect, type PropsWithChildren } from 'react';
import { Platform, View } from 'react-native';
import {
  SafeAreaInsetsContext,
  SafeAreaProvider as WholeWindow,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { noteLeftBar, SideBars } from '../windowSize';

/** Dark and light icons can both be read on it. */
const GREEN = '#00AB5A';

/** An iPhone that folds has its status bar at a side, where headers have their buttons. The app stands beside it. */
function BesideBars({ children }: PropsWithChildren) {
  const { left, right, ...insets } = useSafeAreaInsets();
  useEffect(() => noteLeftBar(left), [left]);
  return (
    <View collapsable={false} style={{ flex: 1, borderLeftWidth: left, borderRightWidth: right, borderColor: GREEN }}>
      <SafeAreaInsetsContext value={{ ...insets, left: 0, right: 0 }}>
        <SideBars value={left + right}>{children}</SideBars>
      </SafeAreaInsetsContext>
    </View>
  );
}

/** To Android the bent glass at both sides of some phones is such a bar, too. */
export const SafeAreaProvider = ({ children }: PropsWithChildren) => (
  <WholeWindow>{Platform.OS === 'ios' ? <BesideBars>{children}</BesideBars> : children}</WholeWindow>
);
