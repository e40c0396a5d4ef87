import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '../button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS, type ButtonSize, type ButtonVariant } from '../button/buttonSchema';
import { LinkButton } from '../button/Link';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H4, PS } from '../text/Text';
import { centred, colors, inRow, sizes } from '../theme/theme';
import { BellDrawing } from './BellDrawing';

type Props = Pick<ButtonProps, 'analyticsEvent' | 'analyticsEventPayload' | 'disabled' | 'inProgress'> & {
  title?: string;
  /** With it the buttons move below the picture. */
  description?: string;
  image?: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
  /** Neither round corners nor a border. */
  removeRadius?: boolean;
  /** Draws the first action as a link. */
  isLinkButton?: boolean;
  buttonTitle?: string;
  buttonPress?: () => unknown;
  buttonVariants?: ButtonVariant;
  buttonSize?: ButtonSize;
  /** Without it there is no second button. */
  buttonSecondPress?: () => unknown;
  buttonSecondTitle?: string;
  buttonSecondVariants?: ButtonVariant;
  buttonSecondSize?: ButtonSize;
  analyticsSecondEvent?: ButtonProps['analyticsEvent'];
  analyticsSecondEventPayload?: unknown;
};

/** Says something short beside a picture, and offers one or two things to do. */
export function ActionCard({
  title,
  description,
  image = BellDrawing,
  imageStyle,
  wrapperStyle,
  removeRadius = false,
  isLinkButton = false,
  buttonTitle,
  buttonPress,
  buttonVariants = BUTTON_VARIANTS.PRIMARY,
  buttonSize = BUTTON_SIZE_TYPES.SMALL,
  buttonSecondPress,
  buttonSecondTitle,
  buttonSecondVariants = BUTTON_VARIANTS.SECONDARY,
  buttonSecondSize = BUTTON_SIZE_TYPES.SMALL,
  analyticsSecondEvent,
  analyticsSecondEventPayload,
  ...buttonProps
}: Props) {
  const actions = (
    <View style={styles.actions}>
      {isLinkButton ? (
        <LinkButton side="left" styleWrapper={styles.link} onPress={buttonPress}>
          {buttonTitle}
        </LinkButton>
      ) : (
        <Button {...buttonProps} variant={buttonVariants} size={buttonSize} onPress={buttonPress}>
          {buttonTitle}
        </Button>
      )}
      {buttonSecondPress && (
        <Button
          variant={buttonSecondVariants}
          size={buttonSecondSize}
          analyticsEvent={analyticsSecondEvent}
          analyticsEventPayload={analyticsSecondEventPayload}
          onPress={buttonSecondPress}
        >
          {buttonSecondTitle}
        </Button>
      )}
    </View>
  );
  return (
    <View style={[styles.card, wrapperStyle, removeRadius && styles.square]}>
      <View style={styles.row}>
        <View style={styles.texts}>
          {title ? <H4>{title}</H4> : null}
          {description ? <PS>{description}</PS> : actions}
        </View>
        <View style={styles.picturePart}>
          <Illustration source={image} style={[styles.picture, imageStyle]} />
        </View>
      </View>
      {description ? <View style={styles.below}>{actions}</View> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    gap: sizes.SPACING_S,
    paddingVertical: sizes.SPACING_BASE,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: colors.BACKGROUND_GREY_DARK,
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
  square: { borderRadius: 0, borderWidth: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: sizes.SPACING_S },
  texts: { flex: 1, gap: sizes.SPACING_XS, paddingLeft: sizes.SPACING_BASE },
  picturePart: { flex: 0.5, ...centred },
  picture: { width: '100%', height: 80, borderTopRightRadius: 16, borderBottomRightRadius: 16 },
  below: { paddingHorizontal: sizes.SPACING_BASE },
  actions: { ...inRow, flexWrap: 'wrap', gap: sizes.SPACING_XS },
  link: { alignSelf: 'auto', width: 'auto' },
});
