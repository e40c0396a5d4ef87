import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from './button/Touchable';
import { Icon } from './picture/Icon';
import { H5, PS } from './text/Text';
import { windowWidth } from './theme/scaling';
import { centred, colors } from './theme/theme';

type Props = {
  isVisible?: boolean;
  title?: string;
  description?: string;
  /** Called by the close cross. */
  onPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  iconStyles?: StyleProp<TextStyle>;
};

/** A notice across the window that the user closes. */
export function Banner({
  isVisible,
  title,
  description,
  onPress,
  wrapperStyle,
  titleStyle,
  descriptionStyle,
  iconStyles,
}: Props) {
  const text = useText();
  if (!isVisible) return null;
  return (
    <View style={[styles.banner, wrapperStyle]}>
      <H5 style={[styles.title, titleStyle]}>{title}</H5>
      <PS style={descriptionStyle}>{description}</PS>
      <Touchable
        accessibilityLabel={text(messages.app.commons.navigation.close)}
        isOverNeighbours
        onPress={onPress}
        style={styles.close}
      >
        <Icon name="cross" size={26} style={iconStyles} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { width: windowWidth, padding: 13, backgroundColor: colors.BACKGROUND_PINK },
  title: { marginRight: 36 },
  close: {
    position: 'absolute',
    top: 10,
    right: 20,
    width: 20,
    height: 20,
    ...centred,
  },
});
