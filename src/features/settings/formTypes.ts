import { keyMirror } from '#/core/data/keyMirror';

/** The sections that the settings' route parameter `form` opens. `PROFILE` is where a user comes `from`. */
export const FORM_TYPES = keyMirror(
  'LANGUAGE',
  'CURRENCY',
  'PASSWORD',
  'EMAIL',
  'GENERAL',
  'PHONE',
  'NOTIFICATIONS',
  'PROFILE',
);
