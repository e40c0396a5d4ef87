import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration, type PictureSource } from '#/ui/picture/Illustration';
import { colors, outlined } from '#/ui/theme/theme';
import { disc } from '#/ui/theme/scaling';

const DISC_SIZE = 64;

type Props = {
  source: PictureSource;
  /** Of the picture; as wide as the disc, it is cut to it. */
  size?: number;
  /** Lies over the picture. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** A package or a logo on a white disc. */
export const PictureDisc = ({ source, size = DISC_SIZE, children, style }: Props) => (
  <View style={[styles.disc, style]}>
    {source && (
      <Illustration source={source} width={size} height={size} resizeMode={size < DISC_SIZE ? 'contain' : 'cover'} />
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  disc: {
    ...disc(DISC_SIZE),
    overflow: 'hidden',
    ...outlined,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
