export const lineHeight = (fontSize = 0, factor = 1): number => fontSize * factor;
