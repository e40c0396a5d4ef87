import type { Station } from '#/api/records/station';

/** Whether a user has registered the station. */
export const ownsStation = (userId: number, { owner }: Pick<Station, 'owner'>): boolean =>
  Boolean(owner && userId) && String(owner) === String(userId);
