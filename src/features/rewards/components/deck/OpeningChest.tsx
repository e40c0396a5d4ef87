import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { colors } from '#/ui/theme/theme';
import type { RewardIcon } from '../../rewardDrawings';
import { RewardPicture } from '../RewardPicture';
import { useEntrance } from './useEntrance';

const { MAIN_BROWN_200: WOOD, MAIN_BROWN_400: DARK_WOOD, MAIN_YELLOW_200: GOLD, MAIN_YELLOW_300: DARK_GOLD } = colors;

const COINS = [22, 78, 34, 66, 50];

/** The lid flies off, and what has earned the chest rises from its coins. */
export function OpeningChest({ icon, size }: { icon: RewardIcon; size: number }) {
  const opened = useEntrance(650);
  const lid = useAnimatedStyle(() => ({
    transform: [
      { translateX: opened.value * size * -0.5 },
      { translateY: opened.value * size * -0.04 },
      { rotate: `${opened.value * -55}deg` },
    ],
  }));
  const prize = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - opened.value) * size * 0.42 }, { scale: 0.4 + 0.6 * opened.value }],
  }));
  const canvas = { width: size, height: size, viewBox: '0 0 100 100' };

  return (
    <View style={{ width: size, height: size }}>
      <Animated.View style={[styles.prize, prize]}>
        <RewardPicture icon={icon} size={size * 0.44} />
      </Animated.View>
      <View style={StyleSheet.absoluteFill}>
        <Svg {...canvas}>
          {COINS.map((x) => (
            <Circle
              key={x}
              cx={x}
              cy={53 + Math.abs(x - 50) / 6}
              r={8}
              fill={GOLD}
              stroke={DARK_GOLD}
              strokeWidth={2}
            />
          ))}
          <Path d="M12 58h76v32a6 6 0 0 1-6 6H18a6 6 0 0 1-6-6Z" fill={WOOD} />
          <Path d="M12 74h76v2H12ZM12 85h76v2H12Z" fill={DARK_WOOD} opacity={0.4} />
          <Path d="M22 58h8v38h-8ZM70 58h8v38h-8Z" fill={DARK_GOLD} />
          <Path d="M10 58h80v7H10ZM42 60h16v12a8 8 0 0 1-16 0Z" fill={GOLD} />
          <Path d="M48 66h4v9h-4Z" fill={DARK_WOOD} />
        </Svg>
      </View>
      <Animated.View style={[StyleSheet.absoluteFill, lid]}>
        <Svg {...canvas}>
          <Path d="M12 58v-8a18 18 0 0 1 18-18h40a18 18 0 0 1 18 18v8Z" fill={WOOD} />
          <Path d="M22 34q4-2 8-2v26h-8ZM70 32q4 0 8 2v24h-8ZM10 53h80v5H10Z" fill={DARK_GOLD} />
        </Svg>
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ prize: { alignSelf: 'center' } });
