import { Inter_300Light } from '@expo-google-fonts/inter/300Light';
import { Inter_300Light_Italic } from '@expo-google-fonts/inter/300Light_Italic';
import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_500Medium_Italic } from '@expo-google-fonts/inter/500Medium_Italic';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { Nunito_800ExtraBold } from '@expo-google-fonts/nunito/800ExtraBold';
import { loadAsync, useFonts } from 'expo-font';
import type { Fonts } from './types';

export type * from './types';

/** By the theme's family names. They have Latin and Cyrillic letters; Arabic ones come from the phone's own font. */
const files: Record<string, number> = {
  'Voska Round': Nunito_800ExtraBold,
  'Antarctica-Light': Inter_300Light,
  'Antarctica-Light-Italic': Inter_300Light_Italic,
  'Antarctica-Regular': Inter_400Regular,
  'Antarctica-Medium': Inter_500Medium,
  'Antarctica-Medium-Italic': Inter_500Medium_Italic,
  'Antarctica-Bold': Inter_700Bold,
};

export const loadFonts: Fonts['load'] = () => void loadAsync(files).catch(() => undefined); // the hook tells of it

export const useAreFontsReady: Fonts['useAreReady'] = () => {
  const [isLoaded, error] = useFonts(files);
  return isLoaded || Boolean(error);
};

/** A phone slants no letters by itself: an iPhone leaves them upright, and Android takes a font of its own. */
export const withItalics: Fonts['withItalics'] = ({ fontStyle, ...style }) => {
  const slanted = `${style.fontFamily}-Italic`;
  return fontStyle === 'italic' && slanted in files ? { ...style, fontFamily: slanted } : style;
};
