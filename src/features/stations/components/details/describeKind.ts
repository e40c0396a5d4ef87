import type { Station } from '#/api/records/station';
import type { RegisterStationInfo } from '#/api/records/stationKind';
import { GLOBAL_TRASH_BIN, PUBLIC_TRASH_CAN, STATION_STATUSES } from '#/core/constants';
import type { StationIcon } from '../markers/stationIcons';

const { APPROVED, PENDING, PENDING_CUSTOMER } = STATION_STATUSES;

/** What sort of place a station is, by the kind under which it was registered. */
export function describeKind(station: Station, kinds: RegisterStationInfo[] = []) {
  const { status, isPublic, kind_of_recycling, registerStationInfo_id } = station;
  const kind = kinds.find(({ _id }) => _id === registerStationInfo_id)?.data;
  const isTrashCan = kind_of_recycling === PUBLIC_TRASH_CAN;
  const isGeneralWaste = kind?.system_id === GLOBAL_TRASH_BIN;
  const isPublicKind = kind?.type === 'public';
  const isRejected = status === PENDING_CUSTOMER;
  const isOpen = status === APPROVED || status === PENDING;

  function drawing(): StationIcon {
    if (isTrashCan) return isRejected ? 'trashCanRejected' : 'trashCan';
    if (isGeneralWaste) return 'trashCan';
    if (isPublicKind) return isOpen ? 'public' : 'publicClosed';
    if (isRejected) return 'privateRejected';
    return isOpen && !isPublic ? 'private' : 'public';
  }

  return {
    icon: drawing(),
    /** The kind's own name, where it says more than whose the place is. */
    name: isGeneralWaste ? kind.name : undefined,
    /** A station whose kind nobody knows still says whether it is public. */
    isPublic: kind ? isPublicKind : isPublic,
    isTrashCan,
    isGeneralWaste,
  };
}
