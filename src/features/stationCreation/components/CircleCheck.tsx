import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Touchable, type TouchableProps } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { FN } from '#/ui/text/Text';
import { circle, disc, windowWidth } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

type Props = TouchableProps & {
  title: string;
  img: PictureSource;
  /** This tile is chosen. */
  active: boolean;
  /** Any tile of its grid is. */
  selected: boolean;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
};

/** One of a grid of round pictures to choose from. */
export const CircleCheck = ({
  title,
  img,
  active,
  selected,
  imageStyle,
  containerStyle,
  titleStyle,
  ...props
}: Props) => (
  <Touchable role="checkbox" aria-checked={active} {...props}>
    <View style={[styles.tile, selected && !active && styles.faded]}>
      <View>
        <View style={[styles.frame, containerStyle, active && styles.active]}>
          <Illustration source={img} resizeMode="cover" style={[styles.picture, imageStyle]} />
        </View>
        {active && <Icon name="check" color={colors.TEXT_WHITE} style={styles.tick} />}
      </View>
      <FN style={titleStyle}>{title}</FN>
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  tile: { alignItems: 'center', gap: sizes.SPACING_BASE, paddingBottom: sizes.SPACING_BASE },
  faded: { opacity: 0.6 },
  frame: {
    ...disc(Math.min(100, windowWidth / 4 + 4)),
    overflow: 'hidden',
    borderWidth: 5,
    borderColor: 'transparent',
  },
  active: { borderWidth: 5, borderColor: colors.BORDER_CONFIRM },
  picture: { width: '100%', height: '100%' },
  tick: {
    ...circle(40),
    position: 'absolute',
    top: -5,
    right: -10,
    fontSize: 20,
    borderWidth: 4,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BORDER_CONFIRM,
  },
});
