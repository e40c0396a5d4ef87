import type { PermissionName, Permissions } from './types';

/** A system that brings no question answers sooner, and who reads one takes longer. */
const QUICK_MS = 600;

/**
 * For a system whose check can't tell "blocked" from "denied", and which calls a question "blocked" that the user has
 * left open. Here only a request that brings no question is "blocked". That holds until a check finds the permission
 * given, or another request says otherwise.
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
      const begin = Date.now();
      const status = await system.request(name);
      blocked.delete(name);
      if (status !== 'blocked') return status;
      if (Date.now() - begin > QUICK_MS) return 'denied';
      blocked.add(name);
      return status;
    },
  };
}
