import { StyleSheet } from 'react-native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { colors } from '#/ui/theme/theme';

const PALE_GREEN = '#D3F3C3';

export const headerStyles = StyleSheet.create({
  headerStyle: { backgroundColor: colors.BACKGROUND_WHITE, borderBottomColor: colors.BORDER_GREY },
  headerStyleGreen: {
    backgroundColor: colors.BACKGROUND_GREEN_MEDIUM,
    borderBottomColor: colors.BACKGROUND_GREEN_MEDIUM,
    borderBottomWidth: 0,
  },
  headerStyleWhite: {
    backgroundColor: colors.BACKGROUND_WHITE,
    borderBottomColor: colors.BACKGROUND_WHITE,
    borderBottomWidth: 0,
  },
  headerStyleGreenLight: {
    backgroundColor: PALE_GREEN,
    borderBottomColor: PALE_GREEN,
    borderBottomWidth: 0,
    elevation: 0,
    shadowOpacity: 0,
  },
});

/** The header of the tabs' stacks. */
export const defaultNavigationOptions = (): StackNavigationOptions => ({
  headerStyle: headerStyles.headerStyle,
  headerTintColor: colors.TEXT_BLACK,
});
