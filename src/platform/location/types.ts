import type { Listener, Unsubscribe } from '../shared/listeners';

export interface Position {
  coords: {
    latitude: number;
    longitude: number;
    /** In metres, like the altitudes. */
    accuracy: number | null;
    altitude: number | null;
    altitudeAccuracy: number | null;
    heading: number | null;
    speed: number | null;
  };
  /** In milliseconds since 1970, by the phone's clock. */
  timestamp: number;
}

export const LOCATION_ERRORS = { PERMISSION_DENIED: 1, POSITION_UNAVAILABLE: 2, TIMEOUT: 3 } as const;

/** Carries the codes as well, so that whoever gets one can name it: `error.code === error.TIMEOUT`. */
export type LocationError = typeof LOCATION_ERRORS & { code: number; message: string };

/** So often a watch tells also of who stands still, whose position would else count as old, in milliseconds. */
export const STANDING = 10_000;

export interface LocationOptions {
  /** How long the first report may take, in milliseconds. */
  timeout?: number;
  /** A position that the phone already has may be this old, in milliseconds; none may by default. */
  maximumAge?: number;
  /** In metres; smaller moves are reported now and then only. A browser reports them all. */
  distanceFilter?: number;
  enableHighAccuracy?: boolean;
}

/** An address as the phone's geocoder gives it. */
export interface Address {
  country: string | null;
  countryCode: string | null;
  adminArea: string | null;
  subAdminArea: string | null;
  locality: string | null;
}

export interface Location {
  /** Where location services are off, Android offers to switch them on. Answers false when the user has refused. */
  offerToSwitchOn(): Promise<boolean>;
  watch(options: LocationOptions, onPosition: Listener<Position>, onError: Listener<LocationError>): Unsubscribe;
  /** The addresses at a position. Only an iPhone tells any. */
  addressesAt(latitude: number, longitude: number): Promise<Address[]>;
}
