import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Flitt } from '#/assets/illustrations/Flitt';
import { PackageDrawing } from '#/assets/illustrations/PackageDrawing';
import { colors } from '#/ui/theme/theme';

/** The mascot beside a page that is ready to be read. */
export const TermsDrawing = () => (
  <View aria-hidden style={styles.frame}>
    <View style={StyleSheet.absoluteFill}>
      <Svg width={178} height={142}>
        <Path d="M9 138V80a80 80 0 0 1 160 0v58Z" fill={colors.BACKGROUND_CONFIRM_LIGHT} />
        <Path d="M0 140h178" stroke={colors.BRAND_GREEN_MEDIUM} strokeWidth={4} />
        <Path d="M50 22h54l18 18v98H44V28a6 6 0 0 1 6-6Z" fill={colors.BACKGROUND_WHITE} />
        <Path d="m104 22 18 18h-14a4 4 0 0 1-4-4Z" fill={colors.BORDER_GREY} />
        <Path d="M56 40h34" stroke={colors.BRAND_GREEN_MEDIUM} strokeWidth={5} strokeLinecap="round" />
        <Path
          d="M56 54h54M56 65h54M56 76h40"
          stroke={colors.BACKGROUND_GREY_DARK}
          strokeWidth={4}
          strokeLinecap="round"
        />
      </Svg>
    </View>
    <View style={styles.figures}>
      <PackageDrawing name="can" height={52} />
      <Flitt width={76} height={74} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: { width: 178, height: 142, justifyContent: 'flex-end' },
  figures: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingBottom: 4,
  },
});
