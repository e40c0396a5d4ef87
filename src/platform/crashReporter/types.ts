export interface CrashReporterSettings {
  /** Without it the reporter is off. A phone build also carries the key in its native half. */
  apiKey: string;
  codeBundleId: string;
  /** Every report carries this stage, whatever the build says. */
  releaseStage: string;
}

export interface ReportedUser {
  id?: string;
  name?: string;
  email?: string;
}

export interface CrashReporter {
  start(settings: CrashReporterSettings): void;
  /** Sends a handled report; `params` become its section of that name. Without a failure nothing is sent. */
  notify(failure: unknown, params?: Record<string, unknown>): void;
  /** The user of all later reports. */
  setUser(user: ReportedUser): void;
  /** Rides on later reports. */
  leaveBreadcrumb(message: string, metadata?: Record<string, unknown>): void;
}
