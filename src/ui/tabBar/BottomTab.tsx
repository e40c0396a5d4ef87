import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { Icon, type IconName } from '../picture/Icon';
import { colors } from '../theme/theme';
import { TabLabel } from './TabLabel';
import { TabTouchable, type TabProps } from './TabTouchable';

type Props = TabProps & {
  icon: IconName;
  label?: string;
  styleIcon?: StyleProp<TextStyle>;
  styleLabel?: StyleProp<TextStyle>;
};

export const BottomTab = ({ icon, label, styleIcon, styleLabel, ...props }: Props) => (
  <TabTouchable {...props}>
    <Icon name={icon} style={[styles.icon, styleIcon, props.isActive && styles.active]} />
    <TabLabel isActive={props.isActive} numberOfLines={1} adjustsFontSizeToFit style={styleLabel}>
      {label}
    </TabLabel>
  </TabTouchable>
);

const styles = StyleSheet.create({
  icon: { fontSize: 32, color: colors.TEXT_GREY_LIGHT },
  active: { color: colors.TEXT_GREEN },
});
