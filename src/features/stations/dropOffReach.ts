import type { Station } from '#/api/records/station';

/** Of a station that names none. */
const DEFAULT_REACH = 100;

/** How close to a station the user has to be to drop packages off there, in metres. */
export const dropOffReach = ({ scanDistance }: Pick<Station, 'scanDistance'>): number => scanDistance || DEFAULT_REACH;
