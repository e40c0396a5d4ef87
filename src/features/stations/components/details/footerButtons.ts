import { dropOffReach } from '../../dropOffReach';

/** Within so many metres a station can be reported. */
const NEAR = 100;

type Situation = {
  /** In metres; unknown until the user's place is. */
  distance?: number;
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

/** What the user can do about a station. While the distance is unknown, nothing that depends on it. */
export function footerButtons({
  distance = NaN,
  scanDistance,
  locationGranted,
  isBagEmpty,
  isUseful,
  isRejected,
  isDeletable,
}: Situation) {
  const reach = dropOffReach({ scanDistance });
  return {
    directions: isBagEmpty || (isUseful && (!locationGranted || distance > reach)),
    dropOff: isUseful && !isRejected && locationGranted && distance <= reach,
    backToMap: !isBagEmpty && !isUseful,
    report: !isDeletable && distance < NEAR,
    delete: isDeletable,
  };
}
