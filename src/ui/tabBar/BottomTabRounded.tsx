import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../picture/Icon';
import { centred, colors } from '../theme/theme';
import { TabTouchable, type TabProps } from './TabTouchable';

type Props = Omit<TabProps, 'testId'> & {
  icon: IconName;
  /** Only read out. */
  label?: string;
  styleWrapperInner?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
};

/** A tab that looks the same whether it is active or not. */
export const BottomTabRounded = ({
  icon,
  label,
  onPress,
  isActive,
  styleWrapper,
  styleWrapperInner,
  styleIcon,
}: Props) => (
  <TabTouchable
    accessibilityLabel={label}
    onPress={onPress}
    isActive={isActive}
    styleWrapper={[styles.centred, styleWrapper]}
  >
    <View style={[styles.centred, styles.circle, styleWrapperInner]}>
      <Icon name={icon} style={[styles.icon, styleIcon]} />
    </View>
  </TabTouchable>
);

const styles = StyleSheet.create({
  centred,
  circle: { width: 44, height: 44, borderRadius: 22, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  icon: { fontSize: 24, color: colors.TEXT_WHITE },
});
