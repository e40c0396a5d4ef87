import { deviceStore } from '../keyValueStore';
import type { PermissionName, Permissions } from './types';

const refusalOf = (name: PermissionName) => `permissions/refused/${name}`;

/**
 * For a system whose check can't tell "blocked" from "denied", and which calls a question "blocked" that the user has
 * left open, but a first refusal "denied". So a request is "blocked" here if the one before, maybe in an earlier run, got
 * nothing either, or if there is no question. That holds until a check finds the permission given, another request says
 * otherwise, or the user goes to the settings for it.
 */
export function keepingBlocked(system: Permissions, hasQuestion: (name: PermissionName) => boolean): Permissions {
  const blocked = new Set<string>();
  const refused = new Set<PermissionName>();

  function noteRefusal(name: PermissionName, status: string) {
    refused.add(name);
    try {
      deviceStore.set(refusalOf(name), status);
    } catch {
      // A full phone: it is known to this run only.
    }
  }

  return {
    ...system,
    async check(name) {
      const status = await system.check(name);
      if (status !== 'denied') {
        blocked.delete(name);
        refused.delete(name);
        deviceStore.delete(refusalOf(name));
      }
      return blocked.has(name) ? 'blocked' : status;
    },
    async request(name) {
      const status = await system.request(name);
      const isSure = !hasQuestion(name) || refused.has(name) || deviceStore.get(refusalOf(name)) !== undefined;
      blocked.delete(name);
      if (status === 'denied' || status === 'blocked') noteRefusal(name, status);
      if (status !== 'blocked') return status;
      if (!isSure) return 'denied';
      blocked.add(name);
      return status;
    },
    openSettings(wanted = '') {
      blocked.delete(wanted);
      return system.openSettings();
    },
  };
}
