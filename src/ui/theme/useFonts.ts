import { Inter_300Light } from '@expo-google-fonts/inter/300Light';
import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { Nunito_800ExtraBold } from '@expo-google-fonts/nunito/800ExtraBold';
import { loadAsync, useFonts as useExpoFonts } from 'expo-font';
import { useEffect, useState } from 'react';
import { FONT_BOLD } from '#/core/limits';
import { font } from './theme';

const files = {
  [font.FONT_FAMILY_VOSKA]: Nunito_800ExtraBold,
  [font.FONT_FAMILY_ANTARCTICA_MEDIUM]: Inter_500Medium,
  [font.FONT_FAMILY_ANTARCTICA_REGULAR]: Inter_400Regular,
  [font.FONT_FAMILY_ANTARCTICA_LIGHT]: Inter_300Light,
  [FONT_BOLD]: Inter_700Bold,
};

/** Fetches the theme's fonts ahead of the first drawing. */
export const loadFonts = () => void loadAsync(files).catch(() => undefined); // `useFonts` tells of a failure

/** Registers the theme's fonts. False until texts can be drawn; without its files the app uses the system's font. */
export function useFonts(): boolean {
  const [isRegistered, error] = useExpoFonts(files);
  const [isDownloaded, setIsDownloaded] = useState(!globalThis.document?.fonts);

  useEffect(() => {
    if (!isRegistered || isDownloaded) return;
    // Some browsers call a font loaded before they have fetched it, and would show no text meanwhile.
    const downloads = Object.keys(files).map((family) => document.fonts.load(`16px "${family}"`));
    void Promise.allSettled(downloads).then(() => setIsDownloaded(true));
  }, [isRegistered, isDownloaded]);

  return (isRegistered && isDownloaded) || Boolean(error);
}
