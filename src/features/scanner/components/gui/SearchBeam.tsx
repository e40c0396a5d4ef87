import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

const PASS = { duration: 1400, easing: Easing.inOut(Easing.quad) };
const BEAM = ['rgba(46, 229, 143, 0)', 'rgba(46, 229, 143, 0.55)', 'rgba(46, 229, 143, 0)'] as const;

/** Light that goes up and down its parent while somebody looks for something there. */
export function SearchBeam() {
  const place = useSharedValue(0);
  const moved = useAnimatedStyle(() => ({ top: `${place.value * 100}%` }));
  useEffect(() => {
    place.set(withRepeat(withTiming(1, PASS), -1, true));
    return () => cancelAnimation(place);
  }, [place]);
  return (
    <Animated.View style={[styles.beam, moved]}>
      <LinearGradient colors={BEAM} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  beam: { position: 'absolute', width: '100%', height: 96, marginTop: -48 },
});
