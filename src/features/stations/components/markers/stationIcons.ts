import { GLOBAL_TRASH_BIN, PUBLIC_TRASH_CAN, STATION_STATUSES } from '#/core/constants';

const { APPROVED, PENDING, PENDING_CUSTOMER } = STATION_STATUSES;

/** How stations are drawn. The last three are for those that are of no use right now. */
export type StationIcon =
  | 'public'
  | 'private'
  | 'privateRejected'
  | 'trashCan'
  | 'trashCanRejected'
  | 'publicClosed'
  | 'publicInactive'
  | 'trashCanInactive'
  | 'privateInactive';

const isTrashCan = (kindOfRecycling?: string, systemId?: string) =>
  kindOfRecycling === PUBLIC_TRASH_CAN || systemId === GLOBAL_TRASH_BIN;

const isOpen = (status?: string) => status === APPROVED || status === PENDING;

export function getIconKeyNotActive(
  isPublicKind: boolean,
  status?: string,
  kindOfRecycling?: string,
  systemId?: string,
): StationIcon {
  if (isTrashCan(kindOfRecycling, systemId)) return 'trashCanInactive';
  return !isPublicKind && (isOpen(status) || status === PENDING_CUSTOMER) ? 'privateInactive' : 'publicInactive';
}

export function getIconKey(
  isPublicKind: boolean,
  status?: string,
  kindOfRecycling?: string,
  doesAllowMaterial?: boolean,
  systemId?: string,
): StationIcon {
  if (!doesAllowMaterial) return getIconKeyNotActive(isPublicKind, status, kindOfRecycling, systemId);
  const isRejected = status === PENDING_CUSTOMER;
  if (isTrashCan(kindOfRecycling, systemId)) return isRejected ? 'trashCanRejected' : 'trashCan';
  if (isPublicKind) return isOpen(status) ? 'public' : 'publicClosed';
  if (isRejected) return 'privateRejected';
  return isOpen(status) ? 'private' : 'public';
}
