import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS, type ButtonSize, type ButtonVariant } from '#/ui/button/buttonSchema';
import { Pressable } from '#/ui/button/Pressable';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, H6 } from '#/ui/text/Text';
import { centred, colors, FONT_BOLD, sizes } from '#/ui/theme/theme';

type Props = {
  header?: string;
  title: string;
  logo: PictureSource;
  buttonTitle: string;
  buttonVariants?: ButtonVariant;
  buttonSize?: ButtonSize;
  cardPress: () => void;
  buttonPress: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
  logoWrapper?: StyleProp<ViewStyle>;
};

/** A wide card that leads somewhere. Keys and screen readers take its button. */
export const PartnerInfo = ({
  header,
  title,
  logo,
  buttonTitle,
  buttonVariants = BUTTON_VARIANTS.SECONDARY,
  buttonSize = BUTTON_SIZE_TYPES.SMALL,
  cardPress,
  buttonPress,
  wrapperStyle,
  logoWrapper,
}: Props) => (
  <Pressable accessible={false} tabIndex={-1} onPress={cardPress} style={[styles.card, wrapperStyle]}>
    <View style={styles.texts}>
      {header ? <H6 style={styles.header}>{header}</H6> : null}
      <H4 style={styles.title}>{title}</H4>
      <Button variant={buttonVariants} size={buttonSize} onPress={buttonPress}>
        {buttonTitle}
      </Button>
    </View>
    <View style={[styles.logo, logoWrapper]}>
      <Illustration source={logo} />
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    paddingVertical: sizes.SPACING_M,
    paddingHorizontal: sizes.SPACING_BASE,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_BEIGE,
  },
  texts: { flex: 6, alignItems: 'flex-start' },
  header: { textTransform: 'uppercase', fontFamily: FONT_BOLD, color: colors.TEXT_GREEN },
  title: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE },
  logo: { flex: 4, ...centred },
});
