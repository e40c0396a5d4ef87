import { useState } from 'react';
import type { CorePermissionsService } from './CorePermissionsService';

/** A permission service for one screen. The status is the one at its first drawing. */
export function usePermissionService({ status: present, check, request }: CorePermissionsService) {
  const [status] = useState(present);
  return { status, check, request };
}
