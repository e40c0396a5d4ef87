import { StyleSheet, View } from 'react-native';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import messages, { useText } from '#/i18n/messages';
import type { ContentCard } from '#/platform/marketing/types';
import { Button } from '../button/Button';
import { BUTTON_SIZE_TYPES, BUTTON_VARIANTS } from '../button/buttonSchema';
import { Touchable } from '../button/Touchable';
import { Icon } from '../picture/Icon';
import { Illustration } from '../picture/Illustration';
import { H4, PS } from '../text/Text';
import { disc } from '../theme/scaling';
import { colors, inRow, outlined, sizes } from '../theme/theme';

const { learnMore, navigation } = messages.app.commons;

type Props = {
  card: ContentCard;
  /** Without it the card can't be pressed. */
  onPress?: () => void;
  onDismiss?: () => void;
  /** The card is only a picture, and that can't be loaded. */
  onPictureError?: () => void;
};

/** A marketing card: a banner, a picture above its texts or, in the classic form, a small one beside them. */
export function BrazeContentCardListItem({ card, onPress, onDismiss, onPictureError }: Props) {
  const text = useText();
  const { type, title, cardDescription, image, imageAspectRatio, dismissible, extras } = card;
  const isClassic = type === 'Classic';
  const hasTexts = type !== 'ImageOnly' && Boolean(title || cardDescription);
  const buttonText = onPress && extras.BUTTON_NAVIGATION && extras.BUTTON_TEXT;

  const content = (
    <View style={isClassic && styles.row}>
      {image ? (
        <View aria-hidden style={isClassic ? styles.thumbnail : { aspectRatio: imageAspectRatio || ASPECT_RATIO_16_9 }}>
          <Illustration
            source={image}
            resizeMode="cover"
            style={styles.picture}
            onError={hasTexts ? undefined : onPictureError}
          />
        </View>
      ) : null}
      {hasTexts && (
        <View style={[styles.texts, (isClassic || !image) && dismissible && styles.besideCross]}>
          {title ? <H4>{title}</H4> : null}
          {cardDescription ? <PS color={colors.TEXT_GREY_MEDIUM}>{cardDescription}</PS> : null}
        </View>
      )}
    </View>
  );

  return (
    <View style={styles.card}>
      {onPress ? (
        <Touchable aria-label={hasTexts ? undefined : title || text(learnMore)} activeOpacity={0.85} onPress={onPress}>
          {content}
        </Touchable>
      ) : (
        content
      )}
      {buttonText ? (
        <View style={[styles.action, !hasTexts && styles.overPicture]}>
          <Button size={BUTTON_SIZE_TYPES.SMALL} variant={BUTTON_VARIANTS.SECONDARY} onPress={onPress}>
            {buttonText}
          </Button>
        </View>
      ) : null}
      {dismissible && (
        <Touchable aria-label={text(navigation.remove)} isOverNeighbours style={styles.cross} onPress={onDismiss}>
          <Icon name="cross" size={16} color={colors.TEXT_BLACK} />
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    flexGrow: 1,
    overflow: 'hidden',
    ...outlined,
    borderRadius: sizes.RADIUS_L,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  row: inRow,
  thumbnail: {
    width: 56,
    height: 56,
    overflow: 'hidden',
    marginVertical: sizes.SPACING_S,
    marginLeft: sizes.SPACING_S,
    borderRadius: sizes.RADIUS_M,
  },
  picture: { width: '100%', height: '100%' },
  texts: { flexShrink: 1, padding: sizes.SPACING_S },
  besideCross: { paddingRight: 44 },
  action: { flexDirection: 'row', marginTop: 'auto', padding: sizes.SPACING_S, paddingTop: 0 },
  overPicture: { position: 'absolute', bottom: 0 },
  cross: {
    ...disc(28),
    position: 'absolute',
    top: sizes.SPACING_XS,
    right: sizes.SPACING_XS,
    backgroundColor: colors.MAIN_GRAY_200,
  },
});
