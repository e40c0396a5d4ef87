/** Texts by key, kept between runs. Every operation is done when it returns. */
export interface KeyValueStore {
  get(key: string): string | undefined;
  /** Throws when the text could not be written. */
  set(key: string, text: string): void;
  delete(key: string): void;
}
