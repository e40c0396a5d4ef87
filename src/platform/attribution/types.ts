import type { Listener, Unsubscribe } from '../shared/listeners';

export interface DeepLinkResult {
  /** "NOT_FOUND" when the link resolved to nothing. */
  deepLinkStatus: string;
  data?: Record<string, unknown>;
}

export interface ConversionResult {
  data?: { af_status?: string; is_first_launch?: boolean; [field: string]: unknown };
}

export interface InviteLinkRequest {
  channel: string;
  customerID: string;
  deep_link_value: string;
  deeplinkPath: string;
  brandDomain: string;
  userParams: Record<string, string>;
}

export interface Attribution {
  onInstallConversionData(listener: Listener<ConversionResult>): Unsubscribe;
  onInstallConversionFailure(listener: Listener<unknown>): Unsubscribe;
  onDeepLink(listener: Listener<DeepLinkResult>): Unsubscribe;
  /**
   * Starts the service, which then delivers to the listeners. Without a developer key it is off. Its short links may lead
   * over a host of our own, `linkHost`.
   */
  initSdk(settings: { devKey: string; appId: string; linkHost?: string }): Promise<void>;
  /** The template of invitation links. */
  setAppInviteOneLinkID(templateId: string): void;
  setCustomerUserId(userId: string): void;
  /** Attaches the address to the user, as it is. */
  setUserEmail(email: string): Promise<void>;
  setConsent(isUserSubjectToGDPR: boolean, hasConsentForDataUsage: boolean): void;
  /** Rejects when the service gives no link, also when it is off. */
  generateInviteLink(request: InviteLinkRequest): Promise<string>;
  /** Done once the event is handed over. */
  logEvent(event: string, values: Record<string, unknown>): Promise<void>;
}
