import { setStringAsync } from 'expo-clipboard';

/** Puts plain text on the clipboard, and answers whether it is there: a browser may refuse. */
export const copyText = (text: string) => setStringAsync(text).catch(() => false);
