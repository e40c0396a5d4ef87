import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable } from './button/Touchable';
import { H6 } from './text/Text';
import { disc } from './theme/scaling';
import { colors } from './theme/theme';

type Props = {
  value?: string | number;
  /** Whether there is a dot. */
  visible?: boolean;
  /** Whether the dot tells the value. */
  showValue?: boolean;
  onPress?: () => void;
  styleWrapper?: StyleProp<ViewStyle>;
  styleBadge?: StyleProp<ViewStyle>;
  styleText?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** A round area to press, with a dot at its upper right that can count. */
export const Badge = ({
  value = '',
  visible = true,
  showValue = false,
  onPress,
  styleWrapper,
  styleBadge,
  styleText,
  children,
}: Props) => (
  <Touchable style={[styles.wrapper, styleWrapper]} onPress={onPress}>
    {visible && (
      <View style={[styles.badge, styleBadge]}>
        <H6 numberOfLines={1} style={[styles.text, styleText]}>
          {showValue && value}
        </H6>
      </View>
    )}
    {children}
  </Touchable>
);

const styles = StyleSheet.create({
  wrapper: disc(64),
  badge: {
    ...disc(24),
    position: 'absolute',
    zIndex: 1,
    top: '8%',
    left: '55%',
    flexDirection: 'row',
    backgroundColor: colors.TEXT_GREY_LIGHT,
  },
  text: { textAlign: 'center', color: colors.TEXT_WHITE },
});
