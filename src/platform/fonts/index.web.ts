import type { Fonts } from './types';

export type * from './types';

// The page declares the fonts (`public/fonts/`) and fetches the Latin letters beside its scripts.

export const loadFonts: Fonts['load'] = () => undefined;

export const useAreFontsReady: Fonts['useAreReady'] = () => true;

export const withItalics: Fonts['withItalics'] = (style) => style;
