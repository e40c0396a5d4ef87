import type { TextStyle } from 'react-native';

export interface Fonts {
  /** Fetches the fonts ahead of the first drawing. */
  load(): void;
  /** False until texts can be drawn. Without its files the app uses the system's font. */
  useAreReady(): boolean;
  /** The same look with slanted letters, where it asks for them. */
  withItalics(style: TextStyle): TextStyle;
}
