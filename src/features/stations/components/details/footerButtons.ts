import { dropOffReach } from '../../dropOffReach';

/** Within so many metres a station can be reported. */
const NEAR = 100;

type Situation = {
  /** In metres; null when the phone can't tell where the user is, and awaited while undefined. */
  distance?: number | null;
  scanDistance?: number;
  locationGranted: boolean;
  isBagEmpty: boolean;
  /** The station takes a package of the bag at least. */
  isUseful: boolean;
  /** Until it has a new photo, nothing can be dropped off there. */
  isRejected: boolean;
  /** It is the user's own, and private. */
  isDeletable: boolean;
};

/** What the user can do about a station. While the distance is awaited, nothing that depends on it. */
export function footerButtons({
  distance,
  scanDistance,
  locationGranted,
  isBagEmpty,
  isUseful,
  isRejected,
  isDeletable,
}: Situation) {
  const reach = dropOffReach({ scanDistance });
  const metres = distance ?? NaN;
  return {
    directions: isBagEmpty || (isUseful && (!locationGranted || distance === null || metres > reach)),
    dropOff: isUseful && !isRejected && locationGranted && metres <= reach,
    backToMap: !isBagEmpty && !isUseful,
    report: !isDeletable && metres < NEAR,
    delete: isDeletable,
  };
}
