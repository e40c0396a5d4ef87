import { StyleSheet } from 'react-native';
import { colors } from '#/ui/theme/theme';

export const screenStyles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.BACKGROUND_WHITE },
  /** A list's content, so that what it shows when empty can stand in the middle. */
  filling: { flexGrow: 1 },
});
