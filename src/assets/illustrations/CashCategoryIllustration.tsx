/*
 * Draws the picture from constant shapes inside the shared clipped canvas. A caller's props
 * override the default size of 64, but the clip is set after them and stays.
 */
import { Path } from 'react-native-svg';
import { ClippedCanvas, DARK, WHITE, type CanvasProps } from './ClippedCanvas';

/**
 * As large as the default canvas, so it trims nothing drawn within 64 by 64.
 */
const CLIP = { y: 0, width: 64, height: 64 };

const SHAPES = (
  <>
    <Path fill={WHITE} d="M8 20 50 7l4 13h4v28H2V20ZM38 49a12 12 0 1 1 24 0a12 12 0 1 1 -24 0Z" />
    <Path fill={DARK} d="M6 20 51 6l4.40 14h-1.9L49.80 8.20 12 20Z" />
    <Path fill={DARK} d="M2 19h56v21l-1.75-1.2V20.75H3.75v25.5H38.4L38 48H2Z" />
    <Path
      fill={DARK}
      d="M19.5 33.5a8.5 8.5 0 1 1 17 0a8.5 8.5 0 1 1 -17 0ZM21.25 33.5a6.75 6.75 0 1 0 13.5 0a6.75 6.75 0 1 0 -13.5 0Z"
    />
    <Path fill={DARK} d="M24.50 37c0-5 2.50-7 7-7 0 5-2.50 7-7 7Z" />
    <Path
      fill={DARK}
      d="M9 33.5a2 2 0 1 1 4 0a2 2 0 1 1 -4 0ZM7 24h6v1.5H8.5V29H7ZM53 24v5h-1.5v-3.5H47V24ZM7 43v-5h1.5v3.5H13V43Z"
    />
    <Path
      fill={DARK}
      d="M37.5 49a12.5 12.5 0 1 1 25 0a12.5 12.5 0 1 1 -25 0ZM39.25 49a10.75 10.75 0 1 0 21.5 0a10.75 10.75 0 1 0 -21.5 0Z"
    />
    <Path fill={DARK} d="M50 42Q50 49 57 49Q50 49 50 56Q50 49 43 49Q50 49 50 42Z" />
  </>
);

/** Two banknotes and a coin. */
export const CashCategoryIllustration = (props: CanvasProps) => (
  <ClippedCanvas width={64} height={64} {...props} clip={CLIP}>
    {SHAPES}
  </ClippedCanvas>
);
