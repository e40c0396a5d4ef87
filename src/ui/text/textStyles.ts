import { Platform, StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { lineHeight } from '#/core/components/lineHeight';
import { colors, font } from '../theme/theme';

export const TEXT_TYPES = {
  D: 'display',
  H1: 'header-1',
  H2: 'header-2',
  H3: 'header-3',
  H4: 'header-4',
  H5: 'header-5',
  H6: 'header-6',
  P: 'paragraph',
  PS: 'paragraph-small',
  FN: 'footnote',
  BTN: 'button',
} as const;

export type TextType = (typeof TEXT_TYPES)[keyof typeof TEXT_TYPES];

const FACES = {
  voska: { fontFamily: font.FONT_FAMILY_VOSKA, fontWeight: font.FONT_WEIGHT_REGULAR },
  medium: { fontFamily: font.FONT_FAMILY_ANTARCTICA_MEDIUM, fontWeight: font.FONT_WEIGHT_MEDIUM },
  regular: { fontFamily: font.FONT_FAMILY_ANTARCTICA_REGULAR, fontWeight: font.FONT_WEIGHT_REGULAR },
  light: { fontFamily: font.FONT_FAMILY_ANTARCTICA_LIGHT, fontWeight: font.FONT_WEIGHT_LIGHT },
} as const;

const createTextStyle = (
  face: keyof typeof FACES,
  fontSize: number,
  lineFactor: number,
  letterSpacing: number = font.FONT_LETTER_SPACING_BASE,
) => ({
  ...FACES[face],
  fontSize,
  lineHeight: lineHeight(fontSize, lineFactor),
  letterSpacing,
  color: colors.TEXT_BLACK,
});

const body = createTextStyle('light', font.FONT_SIZE_BASE, font.FONT_LINE_HEIGHT_BASE);

export const textStyles = StyleSheet.create({
  d: createTextStyle('voska', font.FONT_SIZE_XXL, font.FONT_LINE_HEIGHT_XS, font.FONT_LETTER_SPACING_NEG_15),
  h1: createTextStyle('voska', font.FONT_SIZE_XL, font.FONT_LINE_HEIGHT_XS, font.FONT_LETTER_SPACING_NEG_10),
  h2: createTextStyle('voska', font.FONT_SIZE_L, font.FONT_LINE_HEIGHT_XS, font.FONT_LETTER_SPACING_NEG_05),
  h3: createTextStyle('voska', font.FONT_SIZE_M, font.FONT_LINE_HEIGHT_S),
  h4: createTextStyle('medium', font.FONT_SIZE_BASE, font.FONT_LINE_HEIGHT_BASE),
  h5: createTextStyle('medium', font.FONT_SIZE_S, font.FONT_LINE_HEIGHT_BASE),
  h6: {
    ...createTextStyle('regular', font.FONT_SIZE_XXS, font.FONT_LINE_HEIGHT_S, font.FONT_LETTER_SPACING_POS_1),
    fontWeight: font.FONT_WEIGHT_MEDIUM,
  },
  p: body,
  ps: createTextStyle('light', font.FONT_SIZE_S, font.FONT_LINE_HEIGHT_BASE),
  fn: createTextStyle('regular', font.FONT_SIZE_XS, font.FONT_LINE_HEIGHT_BASE, 0.1),
  btn: createTextStyle('medium', font.FONT_SIZE_S, font.FONT_LINE_HEIGHT_BASE),
  ol: { ...body, textAlignVertical: 'top', justifyContent: 'center' },
  li: { ...body, textAlignVertical: 'top', marginBottom: 5 },
  a: { ...body, color: colors.TEXT_GREEN, textDecorationLine: 'none' },
});

export const typeStyles: Record<TextType, TextStyle> = {
  display: textStyles.d,
  'header-1': textStyles.h1,
  'header-2': textStyles.h2,
  'header-3': textStyles.h3,
  'header-4': textStyles.h4,
  'header-5': textStyles.h5,
  'header-6': textStyles.h6,
  paragraph: textStyles.p,
  'paragraph-small': textStyles.ps,
  footnote: textStyles.fn,
  button: textStyles.btn,
};

/** What the titles' font takes for a line, as a share of its size. */
const TITLE_LINE = 1.364;

/**
 * An iPhone draws a text within its view only, and cuts from its first line's top what a lower line lacks: the dots of
 * an "Ä". This makes the view higher by as much, and leaves everything where it is.
 */
function roomForAccents(style: StyleProp<TextStyle>): TextStyle | undefined {
  if (Platform.OS !== 'ios') return undefined;
  const { fontFamily, fontSize = 0, lineHeight = fontSize * TITLE_LINE, ...box } = StyleSheet.flatten(style) ?? {};
  const lack = fontSize * TITLE_LINE - lineHeight;
  const paddingTop = box.paddingTop ?? box.paddingVertical ?? box.padding ?? 0;
  const marginTop = box.marginTop ?? box.marginVertical ?? box.margin ?? 0;
  const isKnown = typeof paddingTop === 'number' && typeof marginTop === 'number';
  if (fontFamily !== font.FONT_FAMILY_VOSKA || lack <= 0 || !isKnown) return undefined;
  return { paddingTop: paddingTop + lack, marginTop: marginTop - lack };
}

/**
 * An iPhone leaves out a text's last line if a rounding has taken anything of its room. Lines that are a hair lower get
 * the same room, and fit.
 */
function roomForLastLine(style: StyleProp<TextStyle>): TextStyle | undefined {
  const { lineHeight } = (Platform.OS === 'ios' && StyleSheet.flatten(style)) || {};
  return lineHeight ? { lineHeight: lineHeight - 0.01 } : undefined;
}

/** Whoever draws a native text lays this over its style. A part of another text stands in that one's view. */
export const roomForText = (style: StyleProp<TextStyle>, isPart = false): StyleProp<TextStyle> => [
  !isPart && roomForAccents(style),
  roomForLastLine(style),
];

/** Fresh copies of the text styles by HTML tag, so that HTML content looks like the app's own texts. */
export function getTextStylesSerializable() {
  const { h1, h2, h3, h4, h5, h6, p, ol, li, a } = textStyles;
  return {
    h1: { ...h1 },
    h2: { ...h2 },
    h3: { ...h3, marginBottom: 0 },
    h4: { ...h4 },
    h5: { ...h5 },
    h6: { ...h6 },
    p: { ...p, marginBottom: 0 },
    ol: { ...ol },
    ul: { ...ol },
    li: { ...li },
    a: { ...a },
  };
}
