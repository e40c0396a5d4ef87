export interface Splash {
  /** Keeps it up until `hide`. Call it before anything is drawn. */
  hold(): void;
  /** Fades the launch screen out. Until then it covers the app. */
  hide(): void;
  /** The milliseconds for which the user has seen it. */
  age(): number;
}
