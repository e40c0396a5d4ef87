type Properties = Record<string, unknown>;

export interface ProductAnalytics {
  /** Without a token the service is off. */
  start(projectToken: string, host: string): Promise<void>;
  /** Later events and user properties belong to this user. */
  identify(userId: string): Promise<void>;
  /** They ride on every later event. */
  registerSuperProperties(properties: Properties): void;
  setUserProperties(properties: Properties): void;
  track(event: string, properties?: Properties): void;
  /** The next event of this name carries the time since now. */
  timeEvent(event: string): void;
  /** Sends what is queued. */
  flush(): void;
  getDistinctId(): Promise<string | null>;
}
