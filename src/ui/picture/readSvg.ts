import { parse, type JsxAST, type XmlAST } from 'react-native-svg';
import { countParts } from './countParts';
import { sanitizeDrawing } from './sanitizeDrawing';

const POINTS_IN: Record<string, number> = { '': 1, px: 1, pt: 4 / 3, mm: 96 / 25.4, cm: 96 / 2.54, in: 96 };

function pointsOf(length: unknown) {
  const [, amount, unit = ''] = /^([\d.]+)([a-z]*)$/.exec(String(length)) ?? [];
  return Number(amount) * (POINTS_IN[unit] ?? NaN);
}

/** More would keep a phone from all else. */
const MAX_PARTS = 20_000;

/** The drawing in an SVG file, ready to be scaled. Throws for any other text, and for a file that was cut. */
export async function readSvg(text: string): Promise<JsxAST> {
  // The reader of style sheets is large, and most drawings have none.
  const inlineStyles = text.includes('<style') ? (await import('react-native-svg/css')).inlineStyles : undefined;
  function sanitize(file: XmlAST) {
    const drawn = sanitizeDrawing(inlineStyles?.(file) ?? file);
    if (countParts(drawn) > MAX_PARTS) throw new Error('Too large a drawing');
    return drawn;
  }
  const drawing = parse(text, sanitize);
  const isWhole = text.split(/<svg[\s>]/).length === text.split(/<\/svg\s*>/).length;
  if (drawing?.tag !== 'svg' || !isWhole) throw new Error('Not a whole SVG file');

  const [width, height] = [pointsOf(drawing.props.width), pointsOf(drawing.props.height)];
  if (width && height) drawing.props.viewBox ??= `0 0 ${width} ${height}`;
  return drawing;
}
