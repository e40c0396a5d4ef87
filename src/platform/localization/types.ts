export interface PreferredLocale {
  /** Such as "nb". */
  languageCode: string;
  /** Such as "nb-NO". */
  languageTag: string;
}

export interface Localization {
  /** In the user's order of preference. */
  preferredLocales(): PreferredLocale[];
  /** The country that the phone is set to, such as "GB". */
  country(): string | null;
  /** Tells the system in which language the app's texts are, for a screen reader's voice and for hyphens. */
  declareLanguage(locale: string): void;
}
