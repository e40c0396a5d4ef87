import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { D, PS } from '#/ui/text/Text';
import { colors, inRow, outlined, sizes } from '#/ui/theme/theme';

type Props = {
  image: PictureSource;
  value: number;
  description: string;
  imageWidth?: number;
  styleWrapper?: StyleProp<ViewStyle>;
};

/** A figure with what it counts. */
export const SquareBox = ({ image, value, description, imageWidth = 120, styleWrapper }: Props) => (
  <View accessible style={[styles.box, styleWrapper]}>
    <View style={styles.texts}>
      <D numberOfLines={1} adjustsFontSizeToFit>
        {Math.round(value)}
      </D>
      <PS color={colors.TEXT_GREY_LIGHT}>{description}</PS>
    </View>
    <Illustration source={image} width={imageWidth} height={imageWidth} />
  </View>
);

const styles = StyleSheet.create({
  box: { ...inRow, padding: sizes.SPACING_BASE, ...outlined, borderRadius: sizes.RADIUS_M },
  texts: { flex: 1 },
});
