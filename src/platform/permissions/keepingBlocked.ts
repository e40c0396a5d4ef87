import type { PermissionName, Permissions } from './types';

/**
 * For a system whose check can't tell "blocked" from "denied": what a request has learnt holds until a check finds
 * the permission given, or another request says otherwise.
 */
export function keepingBlocked(system: Permissions): Permissions {
  const blocked = new Set<PermissionName>();
  return {
    ...system,
    async check(name) {
      const status = await system.check(name);
      if (status !== 'denied') blocked.delete(name);
      return blocked.has(name) ? 'blocked' : status;
    },
    async request(name) {
      const status = await system.request(name);
      if (status === 'blocked') blocked.add(name);
      else blocked.delete(name);
      return status;
    },
  };
}
