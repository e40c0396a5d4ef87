/** What a screen may demand before it shows. */
export const PERMISSION_TYPES_FOR_HOC = { CAMERA: 'camera', GEOLOCATION: 'geolocation' } as const;
