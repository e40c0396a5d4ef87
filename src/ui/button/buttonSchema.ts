import { colors } from '../theme/theme';

export const BUTTON_VARIANTS = {
  PRIMARY: 'primary',
  SECONDARY: 'secondary',
  TERTIARY: 'Tertiary',
  QUATERNARY: 'Quaternary',
  TRANSPARENT: 'Transparent',
  DESTRUCTIVE: 'destructive',
  WARNING: 'varning',
  DISABLED: 'disabled',
} as const;

export const BUTTON_STATES = { IDLE: 'idle', ACTIVE: 'active', DISABLED: 'disabled' } as const;

/** What a button's icon can come as. */
export const buttonIconTypes = { ICON: 'icon', IMAGE: 'image', SVG: 'svg' } as const;
export const BUTTON_SIZE_TYPES = { LARGE: 'large', SMALL: 'small' } as const;

export type ButtonVariant = (typeof BUTTON_VARIANTS)[keyof typeof BUTTON_VARIANTS];
export type ButtonState = (typeof BUTTON_STATES)[keyof typeof BUTTON_STATES];
export type ButtonSize = (typeof BUTTON_SIZE_TYPES)[keyof typeof BUTTON_SIZE_TYPES];

export type ButtonColors = { backgroundColor: string; textColor: string; borderColor?: string };

const GREY = { backgroundColor: colors.BACKGROUND_GREY_DARK, textColor: colors.TEXT_GREY_LIGHT };

const GREEN_ON_WHITE = {
  idle: { backgroundColor: colors.BACKGROUND_WHITE, textColor: colors.TEXT_GREEN },
  active: { backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT, textColor: colors.TEXT_GREEN },
  disabled: { backgroundColor: colors.BACKGROUND_GREY_MEDIUM, textColor: colors.TEXT_GREY_LIGHT },
};

const redOnWhite = (borderColor: string) => ({
  idle: { backgroundColor: colors.BACKGROUND_WHITE, textColor: colors.TEXT_ERROR, borderColor },
  active: { backgroundColor: colors.BACKGROUND_ERROR_LIGHT, textColor: colors.TEXT_ERROR, borderColor },
  disabled: GREY,
});

/** What a button, or anything that looks like one, is painted with. */
export const BUTTON_VARIANTS_SCHEMA: Record<ButtonVariant, Record<ButtonState, ButtonColors>> = {
  primary: {
    idle: { backgroundColor: colors.BACKGROUND_GREEN_MEDIUM, textColor: colors.TEXT_WHITE },
    active: { backgroundColor: colors.BACKGROUND_GREEN_DARK, textColor: colors.TEXT_WHITE },
    disabled: GREY,
  },
  secondary: {
    idle: {
      backgroundColor: colors.BACKGROUND_WHITE,
      textColor: colors.TEXT_GREEN,
      borderColor: colors.BORDER_GREY,
    },
    active: {
      backgroundColor: colors.BACKGROUND_WHITE,
      textColor: colors.TEXT_GREEN,
      borderColor: colors.BRAND_GREEN_DARK,
    },
    disabled: GREY,
  },
  Tertiary: GREEN_ON_WHITE,
  Transparent: GREEN_ON_WHITE,
  Quaternary: {
    idle: { backgroundColor: colors.BACKGROUND_WHITE, textColor: colors.TEXT_BLACK },
    active: { backgroundColor: colors.BACKGROUND_GREY_DARK, textColor: colors.TEXT_BLACK },
    disabled: { backgroundColor: colors.BACKGROUND_WHITE, textColor: colors.TEXT_GREY_LIGHT },
  },
  destructive: redOnWhite(colors.BORDER_ERROR),
  varning: redOnWhite(colors.BORDER_GREY),
  disabled: { idle: GREY, active: GREY, disabled: GREY },
};
