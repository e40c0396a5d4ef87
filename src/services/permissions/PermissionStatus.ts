import type { PermissionStatus as Status } from '#/platform/permissions';

export const PermissionStatus = {
  GRANTED: 'granted',
  /** Not allowed, but a request may still show the system's question. */
  DENIED: 'denied',
  /** The system won't ask again; only the phone's settings can change it. */
  BLOCKED: 'blocked',
  UNAVAILABLE: 'unavailable',
  LIMITED: 'limited',
} as const satisfies Record<string, Status>;
