/** Anything but a text comes back unchanged. */
export const capitalizeFirstLetter = <Value>(text: Value): Value =>
  typeof text === 'string' ? ((text.charAt(0).toUpperCase() + text.slice(1)) as Value) : text;
