import { create } from 'qrcode';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { colors, sizes } from '../theme/theme';

type Props = {
  value: string;
  /** Of the code, without the card's margin. */
  size: number;
  /** For a screen reader. */
  label: string;
  style?: StyleProp<ViewStyle>;
};

/** A text as a QR code, on the white card that a camera needs around it. */
export function QrCode({ value, size, label, style }: Props) {
  const { data, size: side } = create(value).modules;
  const squares = Array.from(data, (isDark, at) => (isDark ? `M${at % side} ${Math.floor(at / side)}h1v1h-1z` : ''));
  return (
    <View accessible role="img" aria-label={label} style={[styles.card, style]}>
      <Svg width={size} height={size} viewBox={`0 0 ${side} ${side}`}>
        <Path d={squares.join('')} fill="black" />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: sizes.SPACING_BASE, borderRadius: sizes.RADIUS_L, backgroundColor: colors.BACKGROUND_WHITE },
});
