import {
  StyleSheet,
  View,
  type ColorValue,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { WalletDrawing } from '#/assets/illustrations/moneyDrawings';
import messages, { useText } from '#/i18n/messages';
import { Beta } from '#/ui/Beta';
import { Button, type ButtonProps } from '#/ui/button/Button';
import { Touchable } from '#/ui/button/Touchable';
import { Icon } from '#/ui/picture/Icon';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { PS, Text } from '#/ui/text/Text';
import type { TextType } from '#/ui/text/textStyles';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = Pick<ButtonProps, 'onPress' | 'analyticsEvent' | 'analyticsEventPayload'> & {
  isVisible?: boolean;
  headerType?: TextType;
  headerText?: string;
  descriptionText?: string;
  descStyle?: StyleProp<TextStyle>;
  buttonText?: string;
  buttonSize?: ButtonProps['size'];
  buttonType?: ButtonProps['variant'];
  dashboardColor?: ColorValue;
  /** Stands under the button, in place of the card's own drawing. */
  imageSource?: PictureSource;
  imageStyle?: StyleProp<ImageStyle>;
  textContentwrapper?: StyleProp<ViewStyle>;
  onClosePress?: () => void;
  isBeta?: boolean;
};

/** A panel that tells something and offers one thing to do. */
export function BalanceInfoCard({
  isVisible,
  headerType,
  headerText,
  descriptionText,
  descStyle,
  buttonText,
  buttonSize,
  buttonType,
  dashboardColor = colors.BACKGROUND_BEIGE,
  imageSource,
  imageStyle,
  textContentwrapper,
  onClosePress,
  isBeta = false,
  ...press
}: Props) {
  const text = useText();
  if (!isVisible) return null;
  return (
    <View style={[styles.panel, { backgroundColor: dashboardColor }]}>
      {onClosePress && (
        <Touchable aria-label={text(messages.app.commons.navigation.close)} onPress={onClosePress} style={styles.close}>
          <Icon name="cross" />
        </Touchable>
      )}
      <Beta isVisible={isBeta} style={styles.beta} />
      <View style={styles.row}>
        <View style={[styles.texts, textContentwrapper]}>
          <Text type={headerType}>{headerText}</Text>
          <PS style={descStyle}>{descriptionText}</PS>
        </View>
        {!imageSource && <WalletDrawing />}
      </View>
      <Button {...press} size={buttonSize} variant={buttonType}>
        {buttonText}
      </Button>
      {imageSource ? <Illustration source={imageSource} style={[styles.image, imageStyle]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', alignItems: 'flex-start', gap: sizes.SPACING_S, padding: sizes.SPACING_BASE },
  close: { alignSelf: 'flex-end' },
  beta: { alignSelf: 'flex-start', marginLeft: 0 },
  row: { width: '100%', ...inRow, gap: sizes.SPACING_BASE },
  texts: { flex: 1, gap: sizes.SPACING_XXS },
  image: { width: 67, height: 73 },
});
