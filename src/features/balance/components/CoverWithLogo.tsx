import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Illustration } from '#/ui/picture/Illustration';
import { colors, sizes } from '#/ui/theme/theme';

type Props = { cover?: string; logo?: string; resizeMode: 'contain' | 'cover'; coverStyle: StyleProp<ViewStyle> };

const OVERHANG = 20;

/** The head of a charity's page: its picture, and its logo over the lower left corner. */
export const CoverWithLogo = ({ cover, logo, resizeMode, coverStyle }: Props) => (
  <View style={styles.head}>
    <View style={[styles.cover, coverStyle]}>
      {cover ? <Illustration source={cover} resizeMode={resizeMode} style={styles.picture} /> : null}
    </View>
    {logo ? (
      <View style={styles.logo}>
        <Illustration source={logo} resizeMode="contain" style={styles.picture} />
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  head: { width: '100%', paddingBottom: OVERHANG },
  cover: { width: '100%', overflow: 'hidden', backgroundColor: colors.BACKGROUND_BEIGE },
  picture: { width: '100%', height: '100%' },
  logo: {
    position: 'absolute',
    left: sizes.SPACING_BASE,
    bottom: 0,
    width: 64,
    height: 64,
    overflow: 'hidden',
    borderWidth: 2,
    borderRadius: sizes.RADIUS_L,
    borderColor: colors.BACKGROUND_WHITE,
    backgroundColor: colors.BACKGROUND_WHITE,
  },
});
