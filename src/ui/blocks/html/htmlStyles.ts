import { processColor, type TextStyle, type ViewStyle } from 'react-native';
import { getTextStylesSerializable } from '../../text/textStyles';
import { font, sizes } from '../../theme/theme';
import type { HtmlElement } from './parseHtml';
import { isLink } from './linkProps';

const BOLD: TextStyle = {
  fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM,
  fontWeight: font.FONT_WEIGHT_MEDIUM,
};
const ITALIC: TextStyle = { fontStyle: 'italic' };
const UNDERLINE: TextStyle = { textDecorationLine: 'underline' };
const STRUCK: TextStyle = { textDecorationLine: 'line-through' };

const textStyles: Record<string, TextStyle | undefined> = {
  ...getTextStylesSerializable(),
  b: BOLD,
  strong: BOLD,
  th: BOLD,
  i: ITALIC,
  em: ITALIC,
  cite: ITALIC,
  u: UNDERLINE,
  ins: UNDERLINE,
  s: STRUCK,
  strike: STRUCK,
  del: STRUCK,
};

const APART: ViewStyle = { marginTop: sizes.SPACING_BASE };

export const blockStyles: Record<string, ViewStyle | undefined> = {
  ...Object.fromEntries('p h1 h2 h3 h4 h5 h6 ul ol table img hr'.split(' ').map((tag) => [tag, APART])),
  blockquote: { ...APART, paddingLeft: sizes.SPACING_BASE },
  tr: { flexDirection: 'row' },
  td: { flex: 1 },
  th: { flex: 1 },
};

/** What a text may set by itself. Its fonts stay the app's. */
const ownStyles: [RegExp, (value: string) => TextStyle][] = [
  [/(?:^|;)\s*color:\s*([^;]+)/i, (color) => ({ color })],
  [/text-align:\s*(left|center|right|justify)/i, (textAlign) => ({ textAlign: textAlign as TextStyle['textAlign'] })],
  [/font-weight:\s*(bold|[6-9]00)/i, () => BOLD],
  [/font-style:\s*(italic)/i, () => ITALIC],
  [/text-decoration[^;]*:[^;]*(underline)/i, () => UNDERLINE],
  [/text-decoration[^;]*:[^;]*(line-through)/i, () => STRUCK],
];

/** The value that an element's own `style` gives a property. */
const declared = ({ attributes: { style = '' } }: HtmlElement, property: string) =>
  new RegExp(`(?:^|;)\\s*${property}\\s*:\\s*([^;!]+)`, 'i').exec(style)?.[1]?.trim().toLowerCase();

const NAMED_SIZES: Record<string, string | undefined> = {
  'xx-small': '9px',
  'x-small': '10px',
  small: '13px',
  medium: '16px',
  large: '18px',
  'x-large': '24px',
  'xx-large': '32px',
  smaller: '0.83em',
  larger: '1.2em',
};
const LINE_HEIGHT = 1.4;

function fontSizeOf(element: HtmlElement, around: number): TextStyle | undefined {
  const value = declared(element, 'font-size') ?? '';
  const [, amount, unit = ''] = /^([\d.]+)([a-z%]+)$/.exec(NAMED_SIZES[value] ?? value) ?? [];
  const units: Record<string, number> = { px: 1, pt: 4 / 3, rem: 16, em: around, '%': around / 100 };
  const fontSize = Number(amount) * (units[unit] ?? NaN);
  return fontSize > 0 ? { fontSize, lineHeight: Math.round(fontSize * LINE_HEIGHT) } : undefined;
}

/** The style of an element's text, to be laid over that of the element around it. */
export const textStyleOf = (element: HtmlElement, around: TextStyle): TextStyle =>
  Object.assign(
    { fontFamily: around.fontFamily, fontStyle: around.fontStyle },
    (element.tag !== 'a' || isLink(element)) && textStyles[element.tag],
    ...ownStyles.map(([pattern, read]) => {
      const value = pattern.exec(element.attributes.style ?? '')?.[1];
      return value && read(value.trim());
    }),
    fontSizeOf(element, around.fontSize ?? font.FONT_SIZE_BASE),
  );

/** Of a background only the colour is drawn. */
export function backgroundOf(element: HtmlElement) {
  const words = declared(element, 'background(?:-color)?')?.match(/[#\w]+(\([^)]*\))?/g);
  const backgroundColor = words?.find((word) => processColor(word) != null);
  return backgroundColor ? { backgroundColor } : undefined;
}

/** What a picture's tag says of its size, in points or as a share of the room. */
export function pictureLengthOf(element: HtmlElement, side: 'width' | 'height') {
  const [, amount, unit] = /^([\d.]+)(px|%)?$/.exec(declared(element, side) ?? element.attributes[side] ?? '') ?? [];
  const length = Number(amount);
  if (!length) return undefined;
  return unit === '%' ? (`${length}%` as const) : length;
}
