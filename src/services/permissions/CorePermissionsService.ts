import type { PermissionServiceName } from '#/core/device/deviceSlice';
import type { PermissionStatus as Status } from '#/platform/permissions';
import { PermissionStatus } from './PermissionStatus';

export { PERMISSION_TYPES } from './permissionTypes';
export { PermissionStatus };

export type Question = 'check' | 'request';

/** The one place where a platform's answer would be turned into another status, for all services. */
export const normalizePermissionStatus = (status: Status | undefined) => status;

/** One permission of the phone. It remembers the last answer, which the screens also find in the device slice. */
export abstract class CorePermissionsService {
  status?: Status;

  /** `permission` is its key in the device slice. */
  constructor(readonly permission: PermissionServiceName) {
    this.setStatus = this.setStatus.bind(this);
    this.check().catch(() => undefined);
  }

  /** "request" may show the system's question. */
  protected abstract ask(question: Question): Promise<Status | undefined>;

  setStatus(status: Status | undefined) {
    this.status = status;
  }

  private async learn(question: Question) {
    const status = normalizePermissionStatus(await this.ask(question));
    this.setStatus(status);
    return status;
  }

  // Callers take these off the service.
  readonly check = () => this.learn('check');
  readonly request = () => this.learn('request');
  readonly isGranted = () => this.status === PermissionStatus.GRANTED;
  readonly isBlocked = () => this.status === PermissionStatus.BLOCKED;
  readonly isUnavailable = () => this.status === PermissionStatus.UNAVAILABLE;
  readonly isDenied = () => this.status === PermissionStatus.DENIED;
}
