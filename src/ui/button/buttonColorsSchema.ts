import { colors } from '../theme/theme';

export type ButtonTheme = 'green' | 'blue' | 'gray' | 'lightGray' | 'red' | 'yellow';
export type ButtonThemeVariant = 'primary' | 'outlined';

const NONE = 'transparent';

type Color = keyof typeof colors;

const cell = (bg: Color | typeof NONE, text: Color, border: Color) => ({
  bg: bg === NONE ? NONE : colors[bg],
  text: colors[text],
  border: colors[border],
});

const WHITE_OUTLINE = cell(NONE, 'TEXT_WHITE', 'TEXT_WHITE');
const LIGHT_GRAY = cell('BACKGROUND_GREY_MEDIUM', 'TEXT_BLACK', 'BACKGROUND_GREY_MEDIUM');

export const buttonColorsSchema: Record<
  ButtonTheme,
  Record<'normal' | 'inverted', Record<ButtonThemeVariant, ReturnType<typeof cell>>>
> = {
  green: {
    normal: {
      primary: cell('BACKGROUND_GREEN_MEDIUM', 'TEXT_WHITE', 'TEXT_GREEN'),
      outlined: cell(NONE, 'TEXT_GREEN', 'TEXT_GREEN'),
    },
    inverted: { primary: cell('BACKGROUND_WHITE', 'TEXT_GREEN', 'TEXT_WHITE'), outlined: WHITE_OUTLINE },
  },
  blue: {
    normal: {
      primary: cell('BACKGROUND_HIGHTLIGH_MEDIUM', 'TEXT_WHITE', 'BORDER_HIGHTLIGHT'),
      outlined: cell('BACKGROUND_WHITE', 'BORDER_HIGHTLIGHT', 'TEXT_WHITE'),
    },
    inverted: {
      primary: cell('BACKGROUND_WHITE', 'BORDER_HIGHTLIGHT', 'TEXT_WHITE'),
      outlined: cell('BACKGROUND_HIGHTLIGH_MEDIUM', 'TEXT_WHITE', 'BORDER_HIGHTLIGHT'),
    },
  },
  gray: {
    normal: {
      primary: cell('TEXT_GREY_LIGHT', 'TEXT_WHITE', 'TEXT_GREY_LIGHT'),
      outlined: cell('BACKGROUND_WHITE', 'TEXT_GREY_LIGHT', 'TEXT_WHITE'),
    },
    inverted: {
      primary: cell('BACKGROUND_WHITE', 'TEXT_GREY_LIGHT', 'TEXT_WHITE'),
      outlined: cell('TEXT_GREY_LIGHT', 'TEXT_WHITE', 'TEXT_GREY_LIGHT'),
    },
  },
  lightGray: {
    normal: { primary: LIGHT_GRAY, outlined: LIGHT_GRAY },
    inverted: { primary: LIGHT_GRAY, outlined: LIGHT_GRAY },
  },
  red: {
    normal: {
      primary: cell('BRAND_RED', 'TEXT_WHITE', 'BRAND_RED'),
      outlined: cell(NONE, 'BRAND_RED', 'BRAND_RED'),
    },
    inverted: { primary: cell('BACKGROUND_WHITE', 'BRAND_RED', 'TEXT_WHITE'), outlined: WHITE_OUTLINE },
  },
  yellow: {
    normal: {
      primary: cell('BACKGROUND_WARNING_MEDIUM', 'TEXT_BLACK', 'BACKGROUND_WARNING_MEDIUM'),
      outlined: cell(NONE, 'BACKGROUND_WARNING_MEDIUM', 'BACKGROUND_WARNING_MEDIUM'),
    },
    inverted: { primary: cell('BACKGROUND_WHITE', 'BRAND_RED', 'TEXT_WHITE'), outlined: WHITE_OUTLINE },
  },
};

/** `invert` gives the colours for a coloured background. */
export const getTheme = (theme: ButtonTheme = 'green', variant: ButtonThemeVariant = 'primary', invert = false) =>
  buttonColorsSchema[theme][invert ? 'inverted' : 'normal'][variant];
