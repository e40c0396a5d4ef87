/** The second crash service, which takes bare failures. */
export interface CrashRecorder {
  setUserId(userId: string): Promise<void>;
  recordError(error: Error): void;
}
