import type { EventEmitter } from './expo';
import type { Answers } from './modules';

export type Point = { latitude: number; longitude: number };

/** Where a phone is, and what it and its user say of that. */
export type Whereabouts = {
  position: Point;
  /** An iPhone tells first where it was last, and how many milliseconds ago. */
  lastPosition?: Point & { age: number };
  /** The user lets the app know only roughly where they are. */
  isRough?: boolean;
  /** Location is switched off. Android asks whether it may switch it on. */
  allowsLocation?: () => Promise<boolean>;
};

/** A map of the scale at which a metre is about a point. */
export const pointOnMap = ({ latitude, longitude }: Point) => ({ x: longitude * 1e5, y: -latitude * 1e5 });

type Watch = { distanceInterval?: number; mayShowUserSettingsDialog?: boolean };
type Given = Whereabouts & { platform: 'android' | 'ios'; refuses: boolean };

/** Until a phone has found out where it is, in milliseconds. */
const SEARCH = 800;
const METRES_PER_DEGREE = 111_320;

const refusal = (code: string) => Object.assign(new Error(code), { code });

export function createLocation(phone: Given): Answers[string] {
  const { position, lastPosition, isRough, allowsLocation, refuses } = phone;
  const isIos = phone.platform === 'ios';
  const watches = new Map<number, () => void>();
  let isOff = Boolean(allowsLocation);

  const locate = ({ latitude, longitude }: Point, age = 0) => ({
    coords: { latitude, longitude, accuracy: isRough ? 3000 : 5 },
    timestamp: Date.now() - age,
  });
  const farFrom = (to: Point) =>
    METRES_PER_DEGREE * Math.hypot(position.latitude - to.latitude, position.longitude - to.longitude);

  let answer: Promise<boolean> | undefined;

  /** All who ask meanwhile get the one answer. */
  async function offerToSwitchOn() {
    if (isIos || !isOff) return;
    const isAllowed = await (answer ??= allowsLocation!());
    answer = undefined;
    if (!isAllowed) throw refusal('ERR_LOCATION_SETTINGS_UNSATISFIED');
    isOff = false;
    for (const begin of watches.values()) begin();
  }

  return {
    getForegroundPermissionsAsync: async () => ({
      granted: !refuses,
      ...(isIos ? { ios: { accuracy: isRough ? 'reduced' : 'full' } } : { android: { accuracy: 'fine' } }),
    }),
    hasServicesEnabledAsync: async () => !isOff,
    enableNetworkProviderAsync: offerToSwitchOn,
    getLastKnownPositionAsync: async ({ maxAge = Infinity }) =>
      !isOff && lastPosition && lastPosition.age <= maxAge ? locate(lastPosition, lastPosition.age) : null,

    async watchPositionImplAsync(this: EventEmitter, watchId: number, options: Watch) {
      if (refuses) throw refusal('ERR_LOCATION_UNAUTHORIZED');
      if (options.mayShowUserSettingsDialog !== false) await offerToSwitchOn();
      const tell = (location: object) => this.emit('Expo.locationChanged', { watchId, location });
      const begin = () =>
        void setTimeout(() => {
          if (!watches.has(watchId)) return;
          // Who hasn't gone far from there is told nothing new.
          const isKnown = isIos && lastPosition && farFrom(lastPosition) < (options.distanceInterval ?? 0);
          if (!isKnown) tell(locate(position));
        }, SEARCH);
      watches.set(watchId, begin);
      if (isOff && isIos) this.emit('Expo.locationError', { watchId, reason: 'Location services are disabled' });
      if (isOff) return;
      if (isIos && lastPosition) setTimeout(() => tell(locate(lastPosition, lastPosition.age)));
      begin();
    },
    removeWatchAsync: async (watchId: number) => void watches.delete(watchId),
  };
}
