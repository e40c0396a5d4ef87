import { useEffect, useRef } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { Button, type ButtonProps } from '../button/Button';
import { BUTTON_VARIANTS, type ButtonVariant } from '../button/buttonSchema';
import { Border } from '../layout/Border';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H5, Heading, PS } from '../text/Text';
import { windowWidth } from '../theme/scaling';
import { centred, colors, sizes } from '../theme/theme';
import { BottomModalWithContainer } from './BottomModalWithContainer';
import type { SheetProps } from './DynamicBottomModal';

type Props = Omit<SheetProps, 'children' | 'onClose'> & {
  label?: string;
  image?: PictureSource;
  title?: string;
  description?: string;
  /** Without it there is no primary button. */
  buttonPrimaryText?: string;
  buttonPrimaryVariant?: ButtonVariant;
  buttonPrimaryIconLeft?: PictureSource;
  buttonPrimaryInProgress?: boolean;
  buttonPrimaryAnalyticsEvent?: ButtonProps['analyticsEvent'];
  buttonPrimaryTestId?: string;
  onPrimaryPress?: () => unknown;
  /** Without it there is no close button. */
  buttonCloseText?: string;
  /** Called once for each closing, by the close button or otherwise. */
  onClosePress?: () => unknown;
  stylePopupWrapper?: StyleProp<ViewStyle>;
  styleImage?: StyleProp<ImageStyle>;
  styleLabel?: StyleProp<TextStyle>;
};

/** Tells or asks something: a picture, texts, and what the user can do about it. */
export function BottomPopup({
  isVisible,
  label,
  image,
  title,
  description,
  buttonPrimaryText,
  buttonPrimaryVariant = BUTTON_VARIANTS.PRIMARY,
  buttonPrimaryIconLeft,
  buttonPrimaryInProgress,
  buttonPrimaryAnalyticsEvent,
  buttonPrimaryTestId,
  onPrimaryPress,
  buttonCloseText,
  onClosePress,
  styleContainer,
  stylePopupWrapper,
  styleImage,
  styleLabel,
  ...props
}: Props) {
  const wasClosePressed = useRef(false);
  useEffect(() => {
    if (isVisible) wasClosePressed.current = false;
  }, [isVisible]);

  function onCloseButtonPress() {
    wasClosePressed.current = true;
    return onClosePress?.();
  }

  function onDismiss() {
    const isReported = wasClosePressed.current && !isVisible;
    wasClosePressed.current = false;
    if (!isReported) onClosePress?.();
  }

  return (
    <BottomModalWithContainer
      accessibilityLabel={title || label || description}
      onDismiss={onDismiss}
      {...props}
      isVisible={isVisible}
      styleContainer={[styles.container, styleContainer]}
    >
      <View style={[styles.column, stylePopupWrapper]}>
        {label ? <H5 style={styleLabel}>{label}</H5> : null}
        {image ? (
          <View style={[styles.imageWrapper, styleImage as StyleProp<ViewStyle>]}>
            <Illustration source={image} style={[styles.image, styleImage]} />
          </View>
        ) : null}
        {title ? <Heading style={styles.title}>{title}</Heading> : null}
        {description ? <PS style={styles.description}>{description}</PS> : null}
        {buttonPrimaryText ? (
          <Button
            variant={buttonPrimaryVariant}
            iconLeft={buttonPrimaryIconLeft}
            inProgress={buttonPrimaryInProgress}
            analyticsEvent={buttonPrimaryAnalyticsEvent}
            testId={buttonPrimaryTestId}
            styleWrapper={buttonPrimaryVariant !== BUTTON_VARIANTS.TRANSPARENT && styles.primaryButton}
            onPress={onPrimaryPress}
          >
            {buttonPrimaryText}
          </Button>
        ) : null}
        {buttonCloseText ? (
          <>
            <Border style={styles.separator} />
            <Button variant={BUTTON_VARIANTS.QUATERNARY} onPress={onCloseButtonPress}>
              {buttonCloseText}
            </Button>
          </>
        ) : null}
      </View>
    </BottomModalWithContainer>
  );
}

const styles = StyleSheet.create({
  container: centred,
  column: { width: '100%', ...centred, paddingVertical: 8, marginBottom: 16 },
  imageWrapper: { height: 80, ...centred, marginBottom: sizes.SPACING_BASE },
  image: { width: 80, height: 80 },
  title: { marginBottom: sizes.SPACING_XS, textAlign: 'center' },
  description: { color: colors.TEXT_GREY_MEDIUM, textAlign: 'center' },
  primaryButton: { marginTop: sizes.SPACING_BASE },
  separator: { width: windowWidth - 38, marginTop: sizes.SPACING_BASE, marginBottom: sizes.SPACING_XS },
});
