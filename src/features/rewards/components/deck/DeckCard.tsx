import { useEffect, type PropsWithChildren, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Sunburst } from '#/assets/illustrations/Sunburst';
import { phonesOnly, silent } from '#/platform/screenReader';
import { H2, H5 } from '#/ui/text/Text';
import { isSmallScreenHeight600, windowHeight } from '#/ui/theme/scaling';
import { centred, colors, sizes } from '#/ui/theme/theme';
import { useEntrance } from './useEntrance';

/** It leaves the texts and the button below their room above the system's bar. */
const STAGE_HEIGHT = isSmallScreenHeight600 ? 120 : Math.min(210, windowHeight - 455);
const BURST_SIZE = 460;
export const PICTURE_SIZE = STAGE_HEIGHT * 0.62;

type Props = PropsWithChildren<{
  picture?: ReactNode;
  /** Behind the picture. */
  tint: string;
  subtitle?: string;
  title: string;
}>;

/** A picture that leaps onto turning rays, above what it is for. */
export function DeckCard({ picture, tint, subtitle, title, children }: Props) {
  const entrance = useEntrance(150);
  const turn = useSharedValue(0);
  useEffect(() => turn.set(withTiming(90, { duration: 6000, easing: Easing.out(Easing.cubic) })), [turn]);
  const turning = useAnimatedStyle(() => ({ transform: [{ rotate: `${turn.value}deg` }] }));
  const leaping = useAnimatedStyle(() => ({
    transform: [{ scale: entrance.value }, { rotate: `${(entrance.value - 1) * 30}deg` }],
  }));

  return (
    <View style={styles.card}>
      {picture ? (
        <View aria-hidden style={[styles.stage, { backgroundColor: tint }]}>
          <Animated.View style={[styles.burst, turning]}>
            <Sunburst size={BURST_SIZE} />
          </Animated.View>
          <Animated.View style={leaping}>{picture}</Animated.View>
        </View>
      ) : null}
      <View style={styles.texts}>
        {subtitle ? (
          <H5 {...(title && silent)} style={styles.subtitle}>
            {subtitle}
          </H5>
        ) : null}
        {title ? (
          <H2 {...phonesOnly({ 'aria-label': [subtitle, title].filter(Boolean).join(', ') })} style={styles.title}>
            {title}
          </H2>
        ) : null}
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexGrow: 1, overflow: 'hidden', borderRadius: 24, backgroundColor: colors.BACKGROUND_WHITE },
  stage: { height: STAGE_HEIGHT, ...centred, overflow: 'hidden' },
  burst: { position: 'absolute', width: BURST_SIZE, height: BURST_SIZE },
  texts: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: sizes.SPACING_XS,
    padding: isSmallScreenHeight600 ? sizes.SPACING_S : 20,
  },
  subtitle: { color: colors.MAIN_GREEN_400, textAlign: 'center' },
  title: { textAlign: 'center' },
});
