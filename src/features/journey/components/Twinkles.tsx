import { StyleSheet, View } from 'react-native';
import twinkle from '#/assets/animations/twinkle.json';
import { VectorAnimation } from '#/platform/animation';

const PLACES = [
  { left: '24%', top: '28%' },
  { left: '76%', top: '34%' },
] as const;

/** Stars that come and go over a tab's picture. */
export const Twinkles = () =>
  PLACES.map((place) => (
    <View key={place.left} aria-hidden style={[styles.stars, place]}>
      <VectorAnimation source={twinkle} size={56} />
    </View>
  ));

const styles = StyleSheet.create({ stars: { position: 'absolute', pointerEvents: 'none' } });
