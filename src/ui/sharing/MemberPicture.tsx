import { StyleSheet, type ImageSourcePropType, type ImageStyle, type StyleProp } from 'react-native';
import { Image } from '../picture/Image';
import { circle } from '../theme/scaling';
import { colors } from '../theme/theme';

const defaultBird: ImageSourcePropType = require('#/assets/defaultBird.png');

type Props = {
  /** With its white ring. */
  size: number;
  image?: string;
  style?: StyleProp<ImageStyle>;
};

/** A member of a shared bag or list. */
export const MemberPicture = ({ size, image, style }: Props) => (
  <Image
    key={image}
    source={image ? { uri: image, cache: 'force-cache' } : defaultBird}
    defaultImage={defaultBird}
    style={[styles.picture, circle(size), style]}
  />
);

const styles = StyleSheet.create({
  picture: { borderWidth: 2, borderColor: colors.BACKGROUND_WHITE, backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT },
});
