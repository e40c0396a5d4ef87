import type { ComponentType, ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { H5, type TextProps } from '#/ui/text/Text';
import { rowStyles } from './rowStyles';

type Props = {
  children: string;
  onPress: () => void;
  /** Whether its section is open. */
  isVisible: boolean;
  icon?: IconName;
  titleTextComponent?: ComponentType<TextProps>;
  /** Follows the title. */
  additionalLabel?: ReactNode;
  style?: StyleProp<ViewStyle>;
  styleTitle?: StyleProp<TextStyle>;
  styleTitleArea?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
  styleArrow?: StyleProp<TextStyle>;
};

/** The row that opens and closes a section. */
export const VySectionLabel = ({ titleTextComponent: Title = H5, isVisible, icon, ...props }: Props) => (
  <Touchable aria-expanded={isVisible} onPress={props.onPress} style={[rowStyles.row, props.style]}>
    {icon && <Icon name={icon} size={24} style={props.styleIcon} />}
    <View style={[rowStyles.title, props.styleTitleArea]}>
      <Title style={[rowStyles.text, props.styleTitle]}>{props.children}</Title>
      {props.additionalLabel}
    </View>
    <Icon name={isVisible ? 'arrow-up' : 'arrow-down'} size={22} style={props.styleArrow} />
  </Touchable>
);
