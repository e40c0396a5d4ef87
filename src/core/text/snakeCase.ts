/** `getLevels` → `get_levels`: each capital letter becomes an underscore and the letter in lower case. */
export const snakeCase = (text: string): string => text.replace(/[A-Z]/g, '_$&').toLowerCase();
