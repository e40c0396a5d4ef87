import type { ReactNode } from 'react';
import { StyleSheet, View, type ImageResizeMode, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { testID } from '#/core/testID';
import { CircleIconButton } from '../button/CircleIconButton';
import type { ButtonVariant } from '../button/buttonSchema';
import { Illustration, type PictureSource } from '../picture/Illustration';
import { H4, PS } from '../text/Text';
import { colors } from '../theme/theme';

export type TooltipCardProps = {
  image?: PictureSource;
  styleImageContainer?: StyleProp<ViewStyle>;
  styleImage?: StyleProp<ImageStyle>;
  resizeModeImage?: ImageResizeMode;
  title?: string;
  description?: string;
  /** With it the card has a close cross. */
  onClosePress?: (() => void) | null;
};

export type TooltipButtonProps = {
  buttonPrimaryText?: string;
  buttonPrimaryVariant?: ButtonVariant;
  onPrimaryPress?: () => void;
};

type Props = TooltipCardProps & {
  /** Added to the block under the picture. */
  style?: StyleProp<ViewStyle>;
  /** What follows the texts. */
  children?: ReactNode;
};

export function TooltipCard({
  image,
  styleImageContainer,
  styleImage,
  resizeModeImage,
  title,
  description,
  onClosePress,
  style,
  children,
}: Props) {
  return (
    <View style={styles.card}>
      {onClosePress && (
        <CircleIconButton
          testId={testID.ScannerTooltip_btn_close}
          styleWrapper={styles.close}
          iconStyle={styles.cross}
          onPress={() => onClosePress()}
        />
      )}
      {image ? (
        <View style={[styles.imageBox, styleImageContainer]}>
          <Illustration source={image} resizeMode={resizeModeImage} style={[styles.image, styleImage]} />
        </View>
      ) : null}
      <View style={[styles.content, style]}>
        {title ? <H4 style={[styles.title, onClosePress && !image && styles.besideClose]}>{title}</H4> : null}
        {description ? <PS color={colors.TEXT_GREY_MEDIUM}>{description}</PS> : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { maxWidth: 295, overflow: 'hidden', borderRadius: 16, backgroundColor: colors.BACKGROUND_WHITE },
  close: { position: 'absolute', top: 16, right: 16 },
  cross: { color: colors.TEXT_BLACK, fontSize: 22 },
  imageBox: { height: 166 },
  image: { minWidth: '100%', height: '100%' },
  content: { padding: 16, paddingTop: 12 },
  title: { marginBottom: 4 },
  besideClose: { marginRight: 32 },
});
