import { linkOpener } from '#/platform/linkOpener';
import type { MapPoint } from '#/platform/map/types';

const MAPS = 'https://www.google.com/maps/dir/';

const pointOf = ({ latitude, longitude }: MapPoint) => encodeURIComponent(`${latitude},${longitude}`);

/** Opens the way to a station in the phone's maps, which begin where the phone is when the user's place is unknown. */
export async function showDirections(user: MapPoint | null | undefined, station: MapPoint): Promise<void> {
  const origin = user ? `&origin=${pointOf(user)}` : '';
  const link = `${MAPS}?api=1${origin}&destination=${pointOf(station)}`;
  if (!(await linkOpener.canOpen(link))) throw new Error(`Could not open the url: ${link}`);
  await linkOpener.open(link).catch(() => undefined);
}
