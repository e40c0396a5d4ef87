import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { H1 } from '#/ui/text/Text';
import { colors, inRow, sizes } from '#/ui/theme/theme';

type Props = {
  isVisible?: boolean;
  title?: string;
  image?: PictureSource;
  imageStyle?: StyleProp<ViewStyle>;
  wrapperStyle?: StyleProp<ViewStyle>;
};

/** A title with a picture beside it. */
export const StoreInfoCard = ({ isVisible, title, image, imageStyle, wrapperStyle }: Props) =>
  isVisible ? (
    <View style={[styles.row, wrapperStyle]}>
      <H1 style={styles.title}>{title}</H1>
      <View style={imageStyle}>
        <Illustration source={image} width={80} height={80} />
      </View>
    </View>
  ) : null;

const styles = StyleSheet.create({
  row: {
    ...inRow,
    gap: sizes.SPACING_BASE,
    padding: sizes.SPACING_BASE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
  title: { flex: 1 },
});
