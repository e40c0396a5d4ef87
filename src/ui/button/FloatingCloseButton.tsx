import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { sizes } from '../theme/theme';
import { CircleIconButton } from './CircleIconButton';

/** The way out of a screen that a video or a camera fills. */
export function FloatingCloseButton({ onPress }: { onPress: () => void }) {
  const { top } = useSafeAreaInsets();
  return <CircleIconButton styleWrapper={[styles.corner, { marginTop: top }]} onPress={onPress} />;
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: sizes.SPACING_BASE, left: sizes.SPACING_BASE },
});
