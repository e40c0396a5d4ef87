import type { TextStyle, ViewStyle } from 'react-native';
import { getTextStylesSerializable } from '../../text/textStyles';
import { font, sizes } from '../../theme/theme';
import type { HtmlElement } from './parseHtml';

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
];

/** The style of an element's text, to be laid over that of the element around it. */
export const textStyleOf = ({ tag, attributes: { style = '' } }: HtmlElement): TextStyle =>
  Object.assign(
    {},
    textStyles[tag],
    ...ownStyles.map(([pattern, read]) => {
      const value = pattern.exec(style)?.[1];
      return value && read(value.trim());
    }),
  );
