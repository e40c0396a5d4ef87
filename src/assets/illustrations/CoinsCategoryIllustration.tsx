/*
 * Draws the coin and the stack from constant shapes in the shared clipped canvas. Default size,
 * caller's props and clip are given in that order, so the size can change but the clip cannot.
 */
import { Path } from 'react-native-svg';
import { ClippedCanvas, DARK, EVEN_ODD, WHITE, type CanvasProps } from './ClippedCanvas';

/**
 * Spans y 15.2 to 56.75, just enough for the stack's rim at 15.5 and the coin's lower edge at
 * 56.5.
 */
const CLIP = { y: 15.2, width: 64, height: 41.55 };

/**
 * The coin's circles all run the same way, so only the even-odd rule opens them: radii 16.5,
 * 14.75, 12 and 11 become rings 1.75 and 1 wide. The stack's rim needs no such rule, as its inner
 * ellipse runs backwards.
 */
const SHAPES = (
  <>
    <Path
      fill={WHITE}
      {...EVEN_ODD}
      d="M1 40a16 16 0 1 1 32 0a16 16 0 1 1 -32 0ZM36 21.5a13.50 5.50 0 0 1 27 0v28.5a13.50 5.50 0 0 1-27 0Z"
    />
    <Path
      fill={DARK}
      {...EVEN_ODD}
      d="M0.5 40a16.5 16.5 0 1 1 33 0a16.5 16.5 0 1 1 -33 0ZM2.25 40a14.75 14.75 0 1 1 29.5 0a14.75 14.75 0 1 1 -29.5 0ZM5 40a12 12 0 1 1 24 0a12 12 0 1 1 -24 0ZM6 40a11 11 0 1 1 22 0a11 11 0 1 1 -22 0Z"
    />
    <Path fill={DARK} d="m17 32 2.20 5.40 5.90.50-4.40 3.80 1.30 5.70-5-3-5 3 1.30-5.70-4.40-3.80 5.90-.5Z" />
    <Path
      fill={DARK}
      d="M36 21.5a13.5 6 0 1 1 27 0a13.5 6 0 1 1 -27 0ZM37.75 21.5a11.75 4.3 0 1 0 23.5 0a11.75 4.3 0 1 0 -23.5 0ZM36 21.5h1.75V51H36ZM61.25 21.5H63V51h-1.75Z"
    />
    <Path
      fill={DARK}
      d="M36 28a13.50 5.50 0 0 0 27 0v1.5a13.50 5.70 0 0 1-27 0ZM36 35a13.50 5.50 0 0 0 27 0v1.5a13.50 5.70 0 0 1-27 0ZM36 42a13.50 5.50 0 0 0 27 0v1.5a13.50 5.70 0 0 1-27 0ZM36 49a13.50 5.50 0 0 0 27 0v1.5a13.50 5.70 0 0 1-27 0Z"
    />
    <Path fill={DARK} d="M28 15.5Q28 19.5 32 19.5Q28 19.5 28 23.5Q28 19.5 24 19.5Q28 19.5 28 15.5Z" />
  </>
);

/** A coin with a star, beside a stack of them. */
export const CoinsCategoryIllustration = (props: CanvasProps) => (
  <ClippedCanvas width={64} height={64} {...props} clip={CLIP}>
    {SHAPES}
  </ClippedCanvas>
);
