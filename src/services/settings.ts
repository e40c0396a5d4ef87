import { settings } from '#/core/config/settings';

/** What the build environment supplies for outside services that only this room talks to. */
export const serviceSettings = {
  /** These two tell where a phone is. */
  ipInfoUrl: process.env.EXPO_PUBLIC_IP_INFO_URL || settings.host,
  geocodingUrl: process.env.EXPO_PUBLIC_GEOCODING_URL || settings.host,

  brazeKey: process.env.EXPO_PUBLIC_BRAZE_KEY || '',
  brazeEndpoint: process.env.EXPO_PUBLIC_BRAZE_ENDPOINT || '',

  /** Invitation links are made on this host. */
  attributionHost: process.env.EXPO_PUBLIC_ATTRIBUTION_HOST || '',
};
