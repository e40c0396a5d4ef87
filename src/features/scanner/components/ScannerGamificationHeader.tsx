import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '#/ui/theme/theme';

/** Level, mission, challenges and streak will stand in this strip. */
export function ScannerGamificationHeader() {
  const { top } = useSafeAreaInsets();
  return <View style={{ height: top, backgroundColor: colors.BACKGROUND_WHITE }} />;
}
