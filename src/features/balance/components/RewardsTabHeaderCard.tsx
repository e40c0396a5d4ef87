import { StyleSheet, View, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import messages, { useText } from '#/i18n/messages';
import { Touchable } from '#/ui/button/Touchable';
import { Icon, type IconName } from '#/ui/picture/Icon';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H2, H6 } from '#/ui/text/Text';
import { disc, windowWidth as W } from '#/ui/theme/scaling';
import { colors, outlined, sizes } from '#/ui/theme/theme';

export type FloatingButton = {
  key: string;
  icon: IconName;
  color?: ColorValue;
  onPress: () => unknown;
  isVisible?: boolean;
  flagCount?: number;
  /** Its name for a screen reader; "Help" when absent. */
  label?: string;
};

type Props = {
  mainImage: PictureSource;
  title: string;
  themeColor: ColorValue;
  buttonList?: readonly (FloatingButton | null | undefined)[];
  style?: StyleProp<ViewStyle>;
};

/** Opens the guide about a tab. */
export const helpButton = (onPress: () => unknown, isVisible = true): FloatingButton => ({
  key: 'help',
  icon: 'help',
  color: colors.MAIN_GREEN_300,
  isVisible,
  onPress,
});

const WAVE = `M0 0H${W}V38C${W} 38 ${0.86 * W} 70 ${W / 2} 70C${0.14 * W} 70 0 38 0 38Z`;

/** Heads a tab of the rewards store. */
export const RewardsTabHeaderCard = ({ mainImage, title, themeColor, buttonList = [], style }: Props) => (
  <View style={[styles.card, style]}>
    <View aria-hidden style={styles.wave}>
      <Svg width={W} height={70}>
        <Path d={WAVE} fill={themeColor} />
      </Svg>
    </View>
    <View>
      <Illustration source={mainImage} width={80} height={80} resizeMode="contain" />
    </View>
    <H2 style={styles.title}>{title}</H2>
    <View style={styles.buttons}>
      {buttonList.map((button) => button?.isVisible && <RoundButton key={button.key} button={button} />)}
    </View>
  </View>
);

function RoundButton({ button: { icon, color, onPress, flagCount, label } }: { button: FloatingButton }) {
  const text = useText();
  return (
    <Touchable
      aria-label={label ?? text(messages.app.commons.navigation.help)}
      onPress={() => onPress()}
      style={styles.button}
    >
      <Icon name={icon} size={24} color={color} />
      {flagCount ? (
        <View style={styles.badge}>
          <H6 color={colors.TEXT_WHITE}>{flagCount}</H6>
        </View>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: '100%', minHeight: 144, alignItems: 'center', paddingTop: 24, marginBottom: sizes.SPACING_BASE },
  wave: { position: 'absolute', top: -1 },
  title: { marginTop: sizes.SPACING_BASE, paddingHorizontal: sizes.SPACING_BASE, textAlign: 'center' },
  buttons: { position: 'absolute', top: 16, right: 16, flexDirection: 'row', gap: sizes.SPACING_XS },
  button: { ...disc(40), ...outlined, backgroundColor: colors.BACKGROUND_WHITE },
  badge: {
    ...disc(20),
    position: 'absolute',
    top: -6,
    right: -6,
    backgroundColor: colors.MAIN_GREEN_300,
  },
});
