import messages, { type TextDescriptor } from '#/i18n/messages';
import { isSmallScreenHeightBase } from '#/ui/theme/scaling';
import { colors } from '#/ui/theme/theme';

/** The sheet's share of the window, in percent. */
export const SHEET_HEIGHT = isSmallScreenHeightBase ? 80 : 70;

export const CARD_ANIMATION_DURATION = 300;
export const CIRCLE_DIAMETER = 40;
export const CIRCLE_DIAMETER_ACTIVE = 56;
export const CIRCLE_DIAMETER_ANIMATION_DURATION = 300;

const { darkGreen, lilac, pink, yellow } = messages.app.household.colorSelector;

export type CardLook = {
  name: TextDescriptor;
  /** The two halves of its swatch. */
  colors: [string, string];
  /** Tells it from the others. */
  value: string;
  cardColorBackground: string;
  cardColorText: string;
};

export const CIRCLES: [CardLook, ...CardLook[]] = [
  {
    name: darkGreen,
    colors: [colors.BACKGROUND_WHITE, colors.BACKGROUND_GREEN_MEDIUM],
    value: colors.BACKGROUND_CONFIRM_LIGHT,
    cardColorBackground: colors.BACKGROUND_GREEN_MEDIUM,
    cardColorText: colors.TEXT_WHITE,
  },
  {
    name: lilac,
    colors: [colors.BRAND_BLUE, colors.BRAND_PURPLE],
    value: colors.BRAND_PURPLE,
    cardColorBackground: colors.BACKGROUND_PURPLE,
    cardColorText: colors.BRAND_BLUE,
  },
  {
    name: pink,
    colors: [colors.BRAND_RED, colors.BRAND_PINK],
    value: colors.BRAND_PINK,
    cardColorBackground: colors.BACKGROUND_PINK,
    cardColorText: colors.BRAND_RED,
  },
  {
    name: yellow,
    colors: [colors.BRAND_YELLOW, colors.BACKGROUND_BLACK],
    value: colors.BRAND_YELLOW,
    cardColorBackground: colors.BACKGROUND_BLACK,
    cardColorText: colors.BRAND_YELLOW,
  },
];
