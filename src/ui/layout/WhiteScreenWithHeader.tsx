import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { HEADER_HEIGHT } from '../header/headerHeight';
import { VyHeaderBackButton } from '../header/VyHeaderBackButton';
import { colors } from '../theme/theme';
import { Screen } from './Screen';
import { useBottomInset } from './useBottomInset';

/** A white screen within the safe area, whose back button floats over the content. */
export function WhiteScreenWithHeader({
  disableHeader = false,
  children,
}: PropsWithChildren<{ disableHeader?: boolean }>) {
  const { top } = useSafeAreaInsets();
  const bottom = useBottomInset();
  return (
    <Screen color={colors.BACKGROUND_WHITE} style={[styles.fill, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.fill}>
        {!disableHeader && (
          <View pointerEvents="box-none" style={styles.header}>
            <VyHeaderBackButton />
          </View>
        )}
        {children}
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, height: HEADER_HEIGHT, justifyContent: 'center' },
});
