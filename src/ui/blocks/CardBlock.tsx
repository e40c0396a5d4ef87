import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { ASPECT_RATIO_16_9 } from '#/core/limits';
import { Touchable } from '../button/Touchable';
import { Illustration } from '../picture/Illustration';
import { FN, H3 } from '../text/Text';
import { colors, outlined } from '../theme/theme';

type Props = {
  /** The picture's address. */
  image?: string;
  imageAspectRation?: number;
  title?: string;
  description?: string;
  onPress?: () => void;
  testId?: string;
  styleWrapper?: StyleProp<ViewStyle>;
  styleImage?: StyleProp<ImageStyle>;
};

/** A card to press, with a wide picture over its texts. */
export const CardBlock = ({
  image,
  imageAspectRation = ASPECT_RATIO_16_9,
  title,
  description,
  onPress,
  testId,
  styleWrapper,
  styleImage,
}: Props) => (
  <Touchable testID={testId} onPress={onPress} style={[styles.card, styleWrapper]}>
    <Illustration
      source={{ uri: image }}
      resizeMode="cover"
      aspectRatio={imageAspectRation}
      style={[styles.image, styleImage]}
    />
    {title || description ? (
      <View style={styles.texts}>
        {title ? <H3 style={styles.title}>{title}</H3> : null}
        {description ? <FN color={colors.TEXT_GREY_LIGHT}>{description}</FN> : null}
      </View>
    ) : null}
  </Touchable>
);

export default CardBlock;

const styles = StyleSheet.create({
  card: { width: '100%', borderRadius: 8, ...outlined, overflow: 'hidden' },
  image: { width: '100%' },
  texts: { width: '100%', padding: 16 },
  title: { marginBottom: 8 },
});
