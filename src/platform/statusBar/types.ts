export interface StatusBar {
  /** Android below API level 35 only; "default" gives the system's own colour back. */
  setBackground(color: string): void;
  setIcons(style: 'light-content' | 'dark-content'): void;
  /** Gives the function that shows it again. */
  hide(): () => void;
}
