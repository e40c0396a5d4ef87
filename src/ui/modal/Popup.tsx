import { StyleSheet, type ImageStyle, type StyleProp } from 'react-native';
import { Button } from '../button/Button';
import { BUTTON_VARIANTS, type ButtonVariant } from '../button/buttonSchema';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { DismissButton } from '../sheet/DismissButton';
import { Heading, PS } from '../text/Text';
import { centred, colors, sizes } from '../theme/theme';
import type { ModalProps } from './Modal';
import { ModalWithContainer } from './ModalWithContainer';

type Props = Omit<ModalProps, 'children'> & {
  image?: PictureSource;
  styleImage?: StyleProp<ImageStyle>;
  title?: string;
  description?: string;
  /** Without it there is no primary button. */
  buttonPrimaryText?: string;
  buttonPrimaryVariant?: ButtonVariant;
  onPrimaryPress?: () => unknown;
  primaryTestId?: string;
  /** Without it there is no close button. */
  buttonCloseText?: string;
  onClosePress?: (() => unknown) | null;
};

/** Tells something in the middle of the screen. Only its buttons close it, unless the owner says otherwise. */
export const Popup = ({
  image,
  styleImage,
  title,
  description,
  buttonPrimaryText,
  buttonPrimaryVariant = BUTTON_VARIANTS.PRIMARY,
  onPrimaryPress,
  primaryTestId,
  buttonCloseText,
  onClosePress,
  ...props
}: Props) => (
  <ModalWithContainer accessibilityLabel={title || description} styleContainer={styles.container} {...props}>
    {image ? <Illustration source={image} style={[styles.image, styleImage]} /> : null}
    {title ? <Heading style={styles.title}>{title}</Heading> : null}
    {description ? <PS style={styles.description}>{description}</PS> : null}
    {buttonPrimaryText ? (
      <Button
        variant={buttonPrimaryVariant}
        testId={primaryTestId}
        styleWrapper={buttonPrimaryVariant !== BUTTON_VARIANTS.TRANSPARENT && styles.primaryButton}
        onPress={onPrimaryPress}
      >
        {buttonPrimaryText}
      </Button>
    ) : null}
    {buttonCloseText && onClosePress !== null ? (
      <DismissButton onPress={onClosePress}>{buttonCloseText}</DismissButton>
    ) : null}
  </ModalWithContainer>
);

const styles = StyleSheet.create({
  container: centred,
  image: { width: 120, height: 120, marginBottom: sizes.SPACING_BASE },
  title: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  description: { textAlign: 'center', color: colors.TEXT_GREY_MEDIUM },
  primaryButton: { marginTop: sizes.SPACING_BASE },
});
