import { StyleSheet, View, type ColorValue, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { lineIcons } from '#/assets/icons/lineIcons';
import { solidIcons } from '#/assets/icons/solidIcons';
import { centred, colors } from '../theme/theme';

export type IconName = keyof typeof lineIcons | keyof typeof solidIcons;

export type IconProps = {
  name: IconName;
  /** Without it the style's `fontSize` counts, then its `width`. */
  size?: number;
  /** Wins over the style's `color`. */
  color?: ColorValue;
  style?: StyleProp<TextStyle>;
};

const DEFAULT_SIZE = 24;

const lines: Record<string, string> = lineIcons;
const solids: Record<string, string> = solidIcons;

/** One glyph, styled like a text. A name that isn't drawn leaves its space empty. */
export function Icon({ name, size, color, style }: IconProps) {
  const { color: textColor = colors.TEXT_BLACK, fontSize, ...box } = StyleSheet.flatten(style) ?? {};
  const side = size ?? fontSize ?? (typeof box.width === 'number' ? box.width : DEFAULT_SIZE);
  const paint = color ?? textColor;
  return (
    <View aria-hidden style={[styles.box, box as ViewStyle]}>
      <Svg width={side} height={side} viewBox="0 0 24 24">
        {name in solids ? (
          <Path d={solids[name]} fill={paint} />
        ) : (
          <Path
            d={lines[name]}
            fill="none"
            stroke={paint}
            strokeWidth={1.75}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        )}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  box: centred,
});
