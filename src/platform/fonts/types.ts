export interface Fonts {
  /** Fetches the fonts ahead of the first drawing. */
  load(): void;
  /** False until texts can be drawn. Without its files the app uses the system's font. */
  useAreReady(): boolean;
}
