import { TAG_TYPE } from '#/core/constants';
import messages, { type TextDescriptor } from '#/i18n/messages';
import type { IconName } from '../picture/Icon';
import type { TagDrawingName } from './TagDrawing';
import { colors } from '../theme/theme';

export type TagType = (typeof TAG_TYPE)[keyof typeof TAG_TYPE];

type Scheme = {
  backgroundColor: string;
  borderColor: string;
  /** Fills the round box behind a glyph. */
  backdropColor?: string;
  glyphColor?: string;
  textColor: string;
  /** The text is a number, which would be torn in two lines. */
  isAmount?: boolean;
};

/** A pale pill whose border, glyph and text share one dark colour. */
const tinted = (light: string, dark: string, textColor = dark): Scheme => ({
  backgroundColor: light,
  borderColor: dark,
  backdropColor: light,
  glyphColor: dark,
  textColor,
});

const white: Scheme = {
  backgroundColor: colors.BACKGROUND_WHITE,
  borderColor: colors.BORDER_GREY,
  textColor: colors.TEXT_BLACK,
  isAmount: true,
};

const green: Scheme = {
  backgroundColor: colors.BACKGROUND_CONFIRM_LIGHT,
  borderColor: colors.BACKGROUND_GREEN_DARK,
  backdropColor: colors.BACKGROUND_GREEN_DARK,
  glyphColor: colors.BACKGROUND_CONFIRM_LIGHT,
  textColor: colors.BRAND_GREEN_DARK,
};

const black: Scheme = {
  backgroundColor: colors.BACKGROUND_BLACK,
  borderColor: colors.BACKGROUND_BLACK,
  glyphColor: colors.BACKGROUND_WHITE,
  textColor: colors.TEXT_WHITE,
};

const blue = tinted(colors.MAIN_BLUE_100, colors.MAIN_BLUE_400);
const red = tinted(colors.BACKGROUND_PINK, colors.BRAND_RED_400, colors.MAIN_RED_400);

export type TagLook = Scheme & {
  drawing?: TagDrawingName;
  /** What the drawing stands for. */
  unit?: TextDescriptor | 'XP';
  glyph?: IconName;
  glyphSize?: number;
};

const drawn = (drawing: TagDrawingName, unit?: TagLook['unit']): TagLook => ({ ...white, drawing, unit });
const written = (glyph: IconName, glyphSize: number, scheme: Scheme): TagLook => ({ ...scheme, glyph, glyphSize });

const looks: Record<TagType, TagLook> = {
  [TAG_TYPE.POINTS]: drawn('points', messages.app.commons.curencies.points),
  [TAG_TYPE.XP]: drawn('xp', 'XP'),
  [TAG_TYPE.TICKETS]: drawn('tickets', messages.app.commons.values.tickets),
  [TAG_TYPE.TREASURE]: drawn('treasure', messages.app.history.treasure.subtitle),
  [TAG_TYPE.CO2]: drawn('co2', messages.app.history.common.co2),
  [TAG_TYPE.CASH]: written('money', 20, {
    ...white,
    backdropColor: colors.MAIN_GREEN_300,
    glyphColor: colors.TEXT_WHITE,
  }),
  [TAG_TYPE.REDEEMED]: written('check', 24, green),
  [TAG_TYPE.APPROVED]: written('check', 24, green),
  [TAG_TYPE.SOLD_OUT]: written('cross-fill', 22, black),
  [TAG_TYPE.EXPIRED]: written('clock', 22, black),
  [TAG_TYPE.IN_REVIEW]: written('reload', 20, blue),
  [TAG_TYPE.EXPIRE_SOON]: written('clock', 16, blue),
  [TAG_TYPE.REJECTED]: written('info-filled', 24, red),
  [TAG_TYPE.FEW_LEFT]: written('info-filled', 16, red),
  [TAG_TYPE.POPULAR]: written('pin-1', 16, tinted(colors.MAIN_PURPLE_100, colors.MAIN_PURPLE_400)),
  [TAG_TYPE.AVAILABLE_AGAIN]: written('clock', 16, tinted(colors.BACKGROUND_GREY_DARK, colors.MAIN_BLACK)),
  [TAG_TYPE.WARNING]: written('info', 24, tinted(colors.BACKGROUND_WARNING_LIGHT, colors.MAIN_BLACK)),
  [TAG_TYPE.RECYCLING_BAG]: written('recycling-bag', 18, {
    ...white,
    backdropColor: colors.MAIN_PURPLE_100,
    glyphColor: colors.TEXT_BLACK,
  }),
};

/** A tag without a type tells of pending XP. Types come from the server, too, and may be unknown. */
export const lookOfTag = (type?: TagType): TagLook | undefined => (type ? looks[type] : drawn('pendingXp', 'XP'));
