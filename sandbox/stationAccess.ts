import type { Station } from './seed/stations';
import type { User } from './seed/users';

export const ownsStation = ({ id }: User, { meta }: Station): boolean => meta.owner === String(id);

/** Public stations are for everybody, private ones for their owner. */
export const mayUseStation = (user: User, station: Station): boolean =>
  station.data.public || ownsStation(user, station);
