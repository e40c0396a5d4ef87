import messages, { type FormatText } from '#/i18n/messages';

const { permissions, stationScreen } = messages.app;

/** The phone can't tell where it is: what is wrong, and what helps. */
export const NO_POSITION = [
  stationScreen.locationPermission.cantFindU.title,
  permissions.blocked.geolocation.description,
] as const;

export const explainNoPosition = (text: FormatText): string => NO_POSITION.map((part) => text(part)).join(' ');
