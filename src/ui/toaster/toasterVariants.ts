import { colors } from '../theme/theme';

export class ToasterVariant {
  constructor(
    readonly backgroundColor: string,
    readonly textColor: string,
  ) {}
}

export const TOASTER_VARIANTS = {
  SUCCESS: 'success',
  ERROR: 'error',
  INFO: 'info',
  INFO_LIGHT: 'info_light',
  GENERAL: 'general',
} as const;

export type ToasterVariantName = (typeof TOASTER_VARIANTS)[keyof typeof TOASTER_VARIANTS];

export const TOASTER_VARIANTS_SCHEMA: Record<ToasterVariantName, ToasterVariant> = {
  success: new ToasterVariant(colors.BACKGROUND_GREEN_MEDIUM, colors.TEXT_WHITE),
  error: new ToasterVariant(colors.BACKGROUND_ERROR_LIGHT, colors.TEXT_ERROR),
  info: new ToasterVariant(colors.BACKGROUND_WARNING_MEDIUM, colors.TEXT_BLACK),
  info_light: new ToasterVariant(colors.BACKGROUND_CONFIRM_LIGHT, colors.TEXT_BLACK),
  general: new ToasterVariant(colors.BACKGROUND_BLACK, colors.TEXT_WHITE),
};
