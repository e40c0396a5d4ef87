import type { PermissionName, Permissions, PermissionStatus } from './types';
import { browserText } from '../shared/browserTexts';
import { isOnSandboxPage } from '../shared/sandboxPage';
import { showNotice } from '../shared/showNotice';
import { standIn } from '../shared/standIn';

export type * from './types';

const simulated: Partial<Record<PermissionName, { status: PermissionStatus; answer: PermissionStatus }>> = {};

/** Sets a permission, and what the user will answer when asked for it. */
export function simulatePermission(permission: PermissionName, status: PermissionStatus, answer = status) {
  simulated[permission] = { status, answer };
}

const { recorded, record } = standIn('permissions', { simulatePermission });
export { recorded as recordedPermissions };

const STATUSES: Record<PermissionState, PermissionStatus> = { granted: 'granted', prompt: 'denied', denied: 'blocked' };

async function ask(name: 'camera' | 'geolocation'): Promise<PermissionStatus> {
  // The page asks the browser itself, and has pictures and a position for a phone that gets none.
  if (isOnSandboxPage) return 'granted';
  try {
    const { state } = await navigator.permissions.query({ name });
    return STATUSES[state];
  } catch {
    return 'denied';
  }
}

/** Without a camera there is nothing to refuse: its place offers to pick a picture. */
async function hasCamera(): Promise<boolean> {
  const devices = await globalThis.navigator?.mediaDevices?.enumerateDevices().catch(() => []);
  return (devices ?? []).some(({ kind }) => kind === 'videoinput');
}

async function checkCamera(): Promise<PermissionStatus> {
  const isThere = hasCamera();
  const status = await ask('camera');
  // The first look for devices takes a browser half a second.
  return status === 'granted' || (await isThere) ? status : 'granted';
}

interface Question {
  check: () => Promise<PermissionStatus>;
  /** A browser asks when the thing is used, and fails when it is refused. */
  trigger?: () => Promise<unknown>;
}

const questions: Record<PermissionName, Question> = {
  camera: {
    check: checkCamera,
    trigger: async () => {
      const stream = await navigator.mediaDevices.getUserMedia({ video: true });
      stream.getTracks().forEach((track) => track.stop());
    },
  },
  location: {
    check: async () => (globalThis.navigator?.geolocation ? ask('geolocation') : 'unavailable'),
    trigger: () => new Promise((resolve, reject) => navigator.geolocation.getCurrentPosition(resolve, reject)),
  },
  photos: { check: async () => 'granted' },
  notifications: { check: async () => 'granted' },
  storage: { check: async () => 'unavailable' },
  locationAlways: { check: async () => 'unavailable' },
  roughLocation: { check: async () => 'unavailable' },
  appTracking: { check: async () => 'unavailable' },
};

/** What the user has allowed while the page lives, although Safari 18 and older go on saying that they would ask. */
const allowed = new Set<PermissionName>();

async function check(name: PermissionName): Promise<PermissionStatus> {
  const status = await questions[name].check();
  return status === 'denied' && allowed.has(name) ? 'granted' : status;
}

export const permissions: Permissions = {
  check: async (name) => simulated[name]?.status ?? check(name),
  async request(name) {
    const simulation = simulated[name];
    if (simulation) return (simulation.status = simulation.answer);
    const { trigger } = questions[name];
    const status = await check(name);
    if (status !== 'denied' || !trigger) return status;
    try {
      await trigger();
    } catch {
      return check(name);
    }
    if ((await questions[name].check()) === 'denied') allowed.add(name);
    return 'granted';
  },
  openSettings() {
    showNotice(browserText('whereToAllow'));
    return record('openSettings')();
  },
};
