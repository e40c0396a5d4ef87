import type { Listener, Unsubscribe } from '../shared/listeners';

/** A card that the marketing console shows in the app. */
export interface ContentCard {
  id: string;
  type: 'Classic' | 'ImageOnly' | 'Captioned' | 'Control';
  /** For the control group of a test, whose users see no card. */
  isControl?: boolean;
  title?: string;
  cardDescription?: string;
  image?: string;
  imageAspectRatio?: number;
  url?: string;
  domain?: string;
  openURLInWebView: boolean;
  dismissible: boolean;
  dismissed: boolean;
  pinned: boolean;
  /** In seconds since 1970. */
  expiresAt: number;
  /** Texts that the console sets per card. */
  extras: Record<string, string>;
}

/** What came with a push; `ab_uri` and `url` are links. */
export interface MarketingPush {
  /** "push_opened" after a tap, "push_received" when it merely arrives. */
  payload_type?: string;
  ab_uri?: string;
  url?: string;
  braze_properties?: Record<string, unknown>;
  [field: string]: unknown;
}

export type SubscriptionType = 'optedin' | 'subscribed' | 'unsubscribed';

export interface Marketing {
  /** Without a key the service is off. */
  start(settings: { apiKey: string; endpoint: string }): void;

  changeUser(userId: string): void;
  setEmail(email: string | null): void;
  setFirstName(name: string): void;
  setLastName(name: string): void;
  setLanguage(language: string): void;
  setCountry(country: string): void;
  setHomeCity(city: string): void;
  /** The first letter of the gender. */
  setGender(letter: string): void;
  /** The month counts from 1. */
  setDateOfBirth(year: number, month: number, day: number): void;
  setCustomUserAttribute(key: string, value: unknown): void;
  logCustomEvent(event: string, properties?: Record<string, unknown>): void;

  getContentCards(): Promise<ContentCard[]>;
  requestContentCardsRefresh(): void;
  onContentCardsUpdated(listener: Listener<ContentCard[]>): Unsubscribe;
  logContentCardClicked(id: string): void;
  logContentCardImpression(id: string): void;
  logContentCardDismissed(id: string): void;

  onPush(listener: Listener<MarketingPush>): Unsubscribe;
  /** The push that launched the app, or null. */
  getInitialPushPayload(callback: (push: MarketingPush | null) => void): void;
  /** The link of that push. */
  getInitialURL(callback: (url: string | null) => void): void;
  registerPushToken(token: string): void;
  requestPushPermission(options?: Record<'alert' | 'badge' | 'sound' | 'provisional', boolean>): void;
  setPushNotificationSubscriptionType(type: SubscriptionType): void;
  setEmailNotificationSubscriptionType(type: SubscriptionType): void;
}
