import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { testID } from '#/core/testID';
import { Illustration, type PictureSource } from '../../picture/Illustration';
import { BTN } from '../../text/Text';
import { colors, sizes } from '../../theme/theme';

export type CountrySelectorProps = {
  onPress?: () => void;
  icon?: PictureSource;
  text?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  disabled?: boolean;
  inProgress?: boolean;
  /** The global market has no flag. */
  isGlobalSelected?: boolean;
};

/** What the touchable row of a selector says of itself. */
export const selectorRowProps = ({ text, onPress, disabled, inProgress }: CountrySelectorProps) => ({
  testID: testID.onboarding_button_selector,
  'aria-label': text,
  'aria-busy': inProgress,
  disabled,
  onPress,
});

/** The current pick as icon and label. */
export const CountryChoice = ({ icon, text, styleText, isGlobalSelected }: CountrySelectorProps) => (
  <>
    {icon && !isGlobalSelected ? <Illustration source={icon} style={styles.icon} /> : null}
    {text ? <BTN style={[styles.text, styleText]}>{text}</BTN> : null}
  </>
);

const styles = StyleSheet.create({
  icon: { width: 24, height: 24, marginRight: sizes.SPACING_XS },
  text: { color: colors.TEXT_BLACK },
});
