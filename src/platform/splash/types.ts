export interface Splash {
  /** Fades the launch screen out. Until then it covers the app. */
  hide(): void;
}
