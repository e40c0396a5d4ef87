import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { AnalyticsTouchable } from '#/ui/button/AnalyticsTouchable';
import { Button } from '#/ui/button/Button';
import { BUTTON_SIZE_TYPES, type ButtonSize, type ButtonVariant } from '#/ui/button/buttonSchema';
import { CircleIconButton } from '#/ui/button/CircleIconButton';
import type { AnalyticsPressProps } from '#/ui/button/withAnalyticsPress';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H4, PS } from '#/ui/text/Text';
import { scale } from '#/ui/theme/scaling';
import { colors, sizes } from '#/ui/theme/theme';

type Props = AnalyticsPressProps & {
  isVisible?: boolean;
  header?: string;
  title: string;
  logo: PictureSource;
  buttonTitle: string;
  buttonVariants?: ButtonVariant;
  buttonSize?: ButtonSize;
  buttonPress: () => void;
  onCardPress: () => void;
  onCloseButtonPress?: () => void;
  wrapperStyle?: StyleProp<ViewStyle>;
};

const PICTURE = Math.min(120, scale(112));

/** A card that suggests the next step. Keys and screen readers take its button. */
export const GetStartedFlowCard = ({
  isVisible,
  header,
  title,
  logo,
  buttonTitle,
  buttonVariants,
  buttonSize = BUTTON_SIZE_TYPES.SMALL,
  buttonPress,
  onCardPress,
  onCloseButtonPress,
  wrapperStyle,
  ...analytics
}: Props) =>
  isVisible ? (
    <AnalyticsTouchable
      {...analytics}
      accessible={false}
      role="none"
      focusable={false}
      onPress={onCardPress}
      style={[styles.card, wrapperStyle]}
    >
      <View style={styles.words}>
        {header ? <H4>{header}</H4> : null}
        <PS style={styles.title}>{title}</PS>
        <Button {...analytics} variant={buttonVariants} size={buttonSize} onPress={buttonPress}>
          {buttonTitle}
        </Button>
      </View>
      <View style={styles.picture}>
        <Illustration source={logo} width={PICTURE} height={PICTURE} />
      </View>
      {onCloseButtonPress && <CircleIconButton styleWrapper={styles.close} onPress={onCloseButtonPress} />}
    </AnalyticsTouchable>
  ) : null;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  },
  words: { flex: 1, alignItems: 'flex-start', padding: sizes.SPACING_BASE, paddingRight: sizes.SPACING_XXS },
  title: { marginTop: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE },
  picture: { alignSelf: 'flex-end', marginRight: sizes.SPACING_XS, marginBottom: sizes.SPACING_BASE },
  close: { position: 'absolute', top: sizes.SPACING_S, right: sizes.SPACING_S },
});
