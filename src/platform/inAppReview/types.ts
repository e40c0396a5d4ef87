export interface InAppReview {
  isAvailable(): Promise<boolean>;
  /** May fail. Whether the store's prompt shows is the system's decision, and the app is not told. */
  request(): Promise<void>;
}
