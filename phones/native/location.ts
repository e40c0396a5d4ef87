// Follows LocationModule.kt, LocationHelpers.kt, LocationModule.swift, LocationsStreamer.swift, BaseLocationProvider.swift
import type { PartContext } from '.';
import { refusal } from './answers';
import type { EventEmitter } from './expo';

export type Point = { latitude: number; longitude: number };

/** Where a phone is, and what it and its user say of that. */
export type Whereabouts = {
  position: Point;
  /** An iPhone tells first where it was last, and how many milliseconds ago. */
  lastPosition?: Point & { age: number };
  /** The user lets the app know only roughly where they are. */
  isRough?: boolean;
  /** Each search finds a cell tower first, and the position so many milliseconds later. */
  delayAfterTower?: number;
  /** Location is switched off. Android asks whether it may switch it on. */
  askToSwitchOnLocation?: () => Promise<boolean>;
};

type Watch = { distanceInterval?: number; mayShowUserSettingsDialog?: boolean };

/** Until a phone has found out where it is, in milliseconds. */
const SEARCH = 800;
const METRES_PER_DEGREE = 111_320;

/** What finds out where the phone is. */
export function createLocation({ phone, permissions }: PartContext) {
  const { position, lastPosition, isRough = false, delayAfterTower = 0, askToSwitchOnLocation } = phone;
  const isIos = phone.platform === 'ios';
  const isRefused = () =>
    !permissions.isAllowed(isIos ? 'ios.permission.LOCATION_WHEN_IN_USE' : 'android.permission.ACCESS_FINE_LOCATION');
  const watches = new Map<number, () => void>();
  let isOff = Boolean(askToSwitchOnLocation);

  const locate = ({ latitude, longitude }: Point, age = 0, isGuess = isRough) => ({
    coords: { latitude, longitude, accuracy: isGuess ? 3000 : 5 },
    timestamp: Date.now() - age,
  });
  const distanceTo = (to: Point) =>
    METRES_PER_DEGREE * Math.hypot(position.latitude - to.latitude, position.longitude - to.longitude);

  let answer: Promise<boolean> | undefined;

  /** All who ask meanwhile get the one answer. */
  async function offerToSwitchOn() {
    if (isIos || !isOff) return;
    const isAllowed = await (answer ??= askToSwitchOnLocation!());
    answer = undefined;
    if (!isAllowed) throw refusal('ERR_LOCATION_SETTINGS_UNSATISFIED');
    isOff = false;
    for (const begin of watches.values()) begin();
  }

  return {
    modules: {
      ExpoLocation: {
        getForegroundPermissionsAsync: async () => ({
          granted: !isRefused(),
          ...(isIos ? { ios: { accuracy: isRough ? 'reduced' : 'full' } } : { android: { accuracy: 'fine' } }),
        }),
        hasServicesEnabledAsync: async () => !isOff,
        enableNetworkProviderAsync: offerToSwitchOn,
        getLastKnownPositionAsync: async ({ maxAge = Infinity }) =>
          !isOff && lastPosition && lastPosition.age <= maxAge ? locate(lastPosition, lastPosition.age) : null,

        async watchPositionImplAsync(this: EventEmitter, watchId: number, options: Watch) {
          if (isRefused()) throw refusal('ERR_LOCATION_UNAUTHORIZED');
          if (options.mayShowUserSettingsDialog !== false) await offerToSwitchOn();
          const tell = (location: object) => this.emit('Expo.locationChanged', { watchId, location });
          const find = (isGuess = isRough) => {
            if (!watches.has(watchId)) return;
            // Who hasn't gone far from there is told nothing new.
            const isKnown = isIos && lastPosition && distanceTo(lastPosition) < (options.distanceInterval ?? 0);
            if (!isKnown) tell(locate(position, 0, isGuess));
          };
          const begin = () => {
            if (delayAfterTower) setTimeout(find, SEARCH, true);
            setTimeout(find, SEARCH + delayAfterTower);
          };
          watches.set(watchId, begin);
          if (isOff && isIos) this.emit('Expo.locationError', { watchId, reason: 'Location services are disabled' });
          if (isOff) return;
          if (isIos && lastPosition) setTimeout(() => tell(locate(lastPosition, lastPosition.age)));
          begin();
        },
        removeWatchAsync: async (watchId: number) => void watches.delete(watchId),
      },
    },
    /** The user goes there. */
    moveTo(place: Point) {
      Object.assign(position, place);
      for (const begin of watches.values()) begin();
    },
  };
}
