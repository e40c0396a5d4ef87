import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import gradientRing from '#/assets/animations/gradientRing.json';
import { VectorAnimation } from '#/platform/animation';
import { centred, colors } from '../theme/theme';
import type { AnalyticsTouchableProps } from './AnalyticsTouchable';
import { Touchable as OwnTouchable, type TouchableProps } from './Touchable';

const SIZES = { md: { ring: 92, disc: 68 }, sm: { ring: 46, disc: 34 } };

type Props = {
  onPress?: () => unknown;
  /** Whether the ring turns. */
  animationsEnabled?: boolean;
  children?: ReactNode;
  size?: keyof typeof SIZES;
  styleOuterWrapper?: StyleProp<ViewStyle>;
  styleWrapper?: StyleProp<ViewStyle>;
  styleInnerWrapper?: StyleProp<ViewStyle>;
  /** Of the ring. */
  lottieWrap?: StyleProp<ViewStyle>;
  TouchableOpacityComponent?: ComponentType<TouchableProps> | ComponentType<AnalyticsTouchableProps>;
  touchableOpacityExtraProps?: Omit<AnalyticsTouchableProps, 'onPress' | 'style'>;
};

/** A round button inside a turning ring. */
export function ButtonGradientCircle({
  onPress,
  animationsEnabled = true,
  children,
  size = 'md',
  styleOuterWrapper,
  styleWrapper,
  styleInnerWrapper,
  lottieWrap,
  TouchableOpacityComponent = OwnTouchable,
  touchableOpacityExtraProps,
}: Props) {
  const Touchable = TouchableOpacityComponent as ComponentType<AnalyticsTouchableProps>;
  const { ring, disc } = SIZES[size];
  return (
    <Touchable onPress={onPress} {...touchableOpacityExtraProps} style={styleOuterWrapper}>
      <View style={[styles.centred, { width: ring, height: ring }, styleWrapper]}>
        <VectorAnimation
          source={gradientRing}
          size={ring}
          fit="cover"
          isPlaying={animationsEnabled}
          style={lottieWrap}
        />
        <View style={[styles.centred, styles.disc, { width: disc, height: disc }, styleInnerWrapper]}>{children}</View>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  centred,
  disc: {
    position: 'absolute',
    borderRadius: 100,
    overflow: 'hidden',
    backgroundColor: colors.BACKGROUND_CARD_GREEN,
  },
});
