/*
 * Draws the letter and envelope from constant shapes in the shared clipped canvas, white areas
 * beneath dark outlines.
 */
import { Path } from 'react-native-svg';
import { ClippedCanvas, DARK, EVEN_ODD, WHITE, type CanvasProps } from './ClippedCanvas';

/**
 * Slightly lower than the default canvas of 98. The envelope's bottom line, drawn from 96.3 to 98,
 * is therefore cut at 97.313.
 */
const CLIP = { y: 0, width: 100, height: 97.313 };

/**
 * The envelope needs the even-odd rule: its right-hand opening runs the same way round as the
 * outline and would otherwise be filled in.
 */
const SHAPES = (
  <>
    <Path
      fill={WHITE}
      d="M24 14h52a4 4 0 0 1 4 4v19l15 12v49H5V49l15-12V18a4 4 0 0 1 4-4ZM9 12Q9 19 16 19Q9 19 9 26Q9 19 2 19Q9 19 9 12ZM91 1Q91 8 98 8Q91 8 91 15Q91 8 84 8Q91 8 91 1ZM93 23Q93 27 97 27Q93 27 93 31Q93 27 89 27Q93 27 93 23Z"
    />
    <Path
      fill={DARK}
      {...EVEN_ODD}
      d="M24 14h52a4 4 0 0 1 4 4v41L50 76 20 59V18a4 4 0 0 1 4-4ZM24 16.5a1.50 1.50 0 0 0-1.50 1.5v42.4L50 76l27.50-15.6V18a1.50 1.50 0 0 0-1.50-1.5Z"
    />
    <Path
      fill={DARK}
      {...EVEN_ODD}
      d="M5 49l45 25 45-25v49H5ZM7.50 53.3V93l28.70-23.8ZM92.50 53.3V93L63.80 69.2ZM38.60 70.50 7.50 96.3V98h85v-1.7L61.40 70.50 50 76.9Z"
    />
    <Path
      fill={DARK}
      d="M50 54C28 41 37 22 50 33c13-11 22 8 0 21ZM5 49l15-12v3.2L7.30 50.3ZM95 49 80 37v3.2l12.70 10.1Z"
    />
  </>
);

/** A letter with a heart, coming out of its envelope. */
export const ConnectBlockIllustration = (props: CanvasProps) => (
  <ClippedCanvas width={100} height={98} {...props} clip={CLIP}>
    {SHAPES}
  </ClippedCanvas>
);
