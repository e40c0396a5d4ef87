import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../picture/Icon';
import { setTestId } from '../setTestId';
import { colors } from '../theme/theme';
import { Touchable, type TouchableProps } from './Touchable';

type Props = Omit<TouchableProps, 'style' | 'children'> & {
  iconName?: IconName;
  styleWrapper?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  testId?: string;
};

export const CircleIconButton = ({ iconName = 'cross', styleWrapper, iconStyle, testId, ...props }: Props) => (
  <Touchable {...setTestId(testId)} hitSlop={8} {...props} style={[styles.circle, styleWrapper]}>
    <Icon name={iconName} style={[styles.icon, iconStyle]} />
  </Touchable>
);

const styles = StyleSheet.create({
  circle: {
    zIndex: 1,
    width: 32,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 100,
    backgroundColor: colors.TEXT_WHITE,
  },
  icon: { color: colors.TEXT_GREY_LIGHT, fontSize: 24 },
});
