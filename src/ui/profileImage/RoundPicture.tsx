import { ActivityIndicator, StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type IllustrationProps } from '../picture/Illustration';
import { circle, moderateScale } from '../theme/scaling';
import { colors, inRow } from '../theme/theme';

type Props = Omit<IllustrationProps, 'size' | 'style'> & {
  /** The diameter on the reference phone. */
  size?: number;
  style?: StyleProp<ViewStyle>;
  /** Shows a spinner in place of the picture. */
  inProgress?: boolean;
  progressColor?: string;
  activityIndicatorSize?: 'small' | 'large';
  /** The picture's own box in place of the whole circle. */
  imageWrapper?: StyleProp<ImageStyle>;
};

/** The middle of a picture, cut to a circle. */
export function RoundPicture({
  size = 120,
  style,
  inProgress = false,
  progressColor = colors.BACKGROUND_WHITE,
  activityIndicatorSize = 'large',
  imageWrapper = styles.picture,
  ...props
}: Props) {
  return (
    <View style={[styles.container, style, circle(moderateScale(size))]}>
      {inProgress ? (
        <ActivityIndicator size={activityIndicatorSize} color={progressColor} />
      ) : (
        <Illustration resizeMode="cover" {...props} style={imageWrapper} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: {
    ...inRow,
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.BACKGROUND_GREEN_MEDIUM,
  },
  picture: { width: '100%', height: '100%' },
});
