import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient';
import { StyleSheet, View, type ColorValue, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle, type DerivedValue } from 'react-native-reanimated';
import { challengeProgressStatus } from '#/core/constants';
import { colors } from '../theme/theme';
import { Stripes } from './Stripes';

/** In points, or as a share of the track. */
export type BarLength = number | `${number}%`;

export type ProgressBarProps = ViewProps & {
  /** How long the filled part is. */
  value?: BarLength | DerivedValue<BarLength>;
  type?: 'linearGradient';
  gradientColors?: LinearGradientProps['colors'];
  /** While a challenge waits for a decision its bar is striped, whatever its type. */
  challengeStatus?: string;
  colorBackground?: ColorValue;
  colorProgressBar?: ColorValue;
  /** Lays the bar over the product card. */
  isProductCard?: boolean;
  styleWrapper?: StyleProp<ViewStyle>;
  styleProgressBar?: StyleProp<ViewStyle>;
};

const STRIPES: Record<string, { backgroundColor: string; color: string }> = {
  [challengeProgressStatus.underReview]: { backgroundColor: '#CCE4FF', color: colors.BACKGROUND_HIGHTLIGH_MEDIUM },
  [challengeProgressStatus.progressPending]: { backgroundColor: '#00AB5A', color: colors.MAIN_GREEN_200 },
};

export const ProgressBar = ({
  value,
  type,
  gradientColors,
  challengeStatus,
  colorBackground,
  colorProgressBar,
  isProductCard,
  styleWrapper,
  styleProgressBar,
  ...props
}: ProgressBarProps) => (
  <View
    role="progressbar"
    aria-valuenow={typeof value === 'string' ? Math.round(parseFloat(value)) : undefined}
    {...props}
    style={[
      styles.track,
      colorBackground ? { backgroundColor: colorBackground } : null,
      isProductCard && styles.onProductCard,
      styleWrapper,
    ]}
  >
    <Fill {...{ value, type, gradientColors, challengeStatus, colorProgressBar, styleProgressBar }} />
  </View>
);

function Fill({ value, type, gradientColors, challengeStatus, colorProgressBar, styleProgressBar }: ProgressBarProps) {
  const stripes = STRIPES[challengeStatus ?? ''];
  const width = { width: value } as AnimatedStyle<ViewStyle>;
  // The animation library sleeps until a bar moves by itself.
  const Box = (typeof value === 'object' ? Animated.View : View) as typeof Animated.View;
  if (stripes) {
    return (
      <Box style={[styles.striped, { backgroundColor: stripes.backgroundColor }, width, styleProgressBar]}>
        <Stripes color={stripes.color} />
      </Box>
    );
  }
  if (type === 'linearGradient' && gradientColors) {
    return (
      <Box style={[styles.fill, width, styleProgressBar]}>
        <LinearGradient colors={gradientColors} start={[0.01, 1]} end={[0.8, 1]} style={StyleSheet.absoluteFill}>
          <View style={styles.sheen} />
        </LinearGradient>
      </Box>
    );
  }
  const color = colorProgressBar ? { backgroundColor: colorProgressBar } : null;
  return <Box style={[styles.fill, styles.plain, color, width, styleProgressBar]} />;
}

const styles = StyleSheet.create({
  track: {
    width: '100%',
    height: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderBottomWidth: 2,
    borderRadius: 6,
    borderColor: 'black',
  },
  onProductCard: { position: 'absolute', zIndex: 9999 },
  striped: { height: 12, overflow: 'hidden', borderRadius: 10 },
  fill: { height: '100%' },
  plain: { borderRadius: 6, backgroundColor: colors.BACKGROUND_GREEN_MEDIUM },
  sheen: { height: 20, backgroundColor: 'rgba(255, 255, 255, 0.2)' },
});
