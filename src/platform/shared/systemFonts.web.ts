/** The app's fonts, by the names that its theme registers, for what the browser's halves draw in the system's place. */
export const SYSTEM_FONTS = {
  title: `'Voska Round', system-ui, sans-serif`,
  text: `Antarctica-Regular, system-ui, sans-serif`,
  control: `Antarctica-Medium, system-ui, sans-serif`,
};
