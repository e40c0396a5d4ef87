/** The second crash service, which takes bare failures. */
export interface Crashlytics {
  setUserId(userId: string): Promise<void>;
  recordError(error: Error): void;
}
