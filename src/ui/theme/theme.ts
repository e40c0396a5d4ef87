import { colors } from '#/assets/colors';

export { colors };

/** Families name the font files that the app registers. Line heights are factors of the size. */
export const font = {
  FONT_FAMILY_VOSKA: 'Voska Round',
  FONT_FAMILY_ANTARCTICA_MEDIUM: 'Antarctica-Medium',
  FONT_FAMILY_ANTARCTICA_REGULAR: 'Antarctica-Regular',
  FONT_FAMILY_ANTARCTICA_LIGHT: 'Antarctica-Light',
  FONT_LETTER_SPACING_NEG_15: -1.5,
  FONT_LETTER_SPACING_NEG_10: -1,
  FONT_LETTER_SPACING_NEG_05: -0.5,
  FONT_LETTER_SPACING_BASE: 0,
  FONT_LETTER_SPACING_POS_1: 1,
  FONT_LETTER_SPACING_POS_3: 3,
  FONT_LINE_HEIGHT_XXS: 1.05,
  FONT_LINE_HEIGHT_XS: 1.2,
  FONT_LINE_HEIGHT_S: 1.35,
  FONT_LINE_HEIGHT_BASE: 1.5,
  FONT_LINE_HEIGHT_BUTTON: 1.145,
  FONT_SIZE_XXL: 40,
  FONT_SIZE_XL: 32,
  FONT_SIZE_L: 24,
  FONT_SIZE_M: 20,
  FONT_SIZE_BASE: 16,
  FONT_SIZE_S: 14,
  FONT_SIZE_XS: 12,
  FONT_SIZE_XXS: 10,
  FONT_WEIGHT_REGULAR: '400',
  FONT_WEIGHT_MEDIUM: '500',
  FONT_WEIGHT_LIGHT: '300',
} as const;

export const FONT_LIGHT = 'Antarctica-Light';
export const FONT_REGULAR = 'Antarctica-Regular';
export const FONT_BOLD = 'Antarctica-Bold';

export const sizes = {
  RADIUS_L: 16,
  RADIUS_M: 8,
  RADIUS_S: 4,
  SPACING_XL: 64,
  SPACING_L: 40,
  SPACING_M: 24,
  SPACING_BASE: 16,
  SPACING_S: 12,
  SPACING_XS: 8,
  SPACING_XXS: 4,
} as const;

/** Side by side, on one middle line. */
export const inRow = { flexDirection: 'row', alignItems: 'center' } as const;

/** In the middle both ways. */
export const centred = { alignItems: 'center', justifyContent: 'center' } as const;

/** The thin grey line around a card or a field. */
export const outlined = { borderWidth: 1, borderColor: colors.BORDER_GREY } as const;

const shadow = (height: number, shadowOpacity: number, shadowRadius: number, elevation: number) => ({
  shadowColor: '#000',
  shadowOffset: { width: 0, height },
  shadowOpacity,
  shadowRadius,
  elevation,
});

export const SHADOWS_DEPTHS = {
  low: shadow(1, 0.2, 1.41, 2),
  medium: shadow(3, 0.27, 4.65, 6),
  high: shadow(6, 0.39, 8.3, 13),
};
