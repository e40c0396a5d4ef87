import { StyleSheet, type StyleProp, type ViewStyle, type TextStyle } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { colors } from '#/ui/theme/theme';

type Props = {
  icon?: IconName;
  label: string;
  onPressIcon: () => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  testID?: string;
};

export const ProfileIcon = ({ icon = 'settings', label, onPressIcon, style, iconStyle, ...props }: Props) => (
  <Touchable {...props} accessibilityLabel={label} onPress={onPressIcon} style={[styles.circle, style]}>
    <Icon name={icon} size={20} style={iconStyle} />
  </Touchable>
);

const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
