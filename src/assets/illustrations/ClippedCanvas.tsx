import { useId, type ComponentProps } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { ClipPath, G, Rect } from 'react-native-svg';

export const WHITE = '#fff';
export const DARK = '#101318';
export const EVEN_ODD = { fillRule: 'evenodd', clipRule: 'evenodd' } as const;

export type CanvasProps = Omit<ComponentProps<typeof Svg>, 'style'> & { style?: StyleProp<ViewStyle> };

type Props = CanvasProps & { clip: { y: number; width: number; height: number } };

/** For a drawing that keeps its natural size, whatever that of its canvas. */
export function ClippedCanvas({ clip, children, style, ...canvas }: Props) {
  // A browser looks ids up in the whole page.
  const id = useId();
  return (
    <Svg aria-hidden fill="none" {...canvas} style={[style]}>
      <ClipPath id={id}>
        <Rect {...clip} />
      </ClipPath>
      <G clipPath={`url(#${id})`}>{children}</G>
    </Svg>
  );
}
