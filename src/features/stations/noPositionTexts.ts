import messages, { type FormatText } from '#/i18n/messages';

const { permissions, stationScreen } = messages.app;

/** The phone can't tell where it is, mostly with its location switched on: what is wrong, and what helps. */
export const NO_POSITION = [
  stationScreen.locationPermission.cantFindU.title,
  permissions.blocked.geolocation.noSignal,
] as const;

/** The phone only knows roughly where it is. */
export const ROUGH_POSITION = [
  stationScreen.locationPermission.cantFindU.title,
  permissions.blocked.geolocation.precise,
] as const;

export const explainNoPosition = (text: FormatText, isRough = false): string =>
  (isRough ? ROUGH_POSITION : NO_POSITION).map((part) => text(part)).join(' ');
