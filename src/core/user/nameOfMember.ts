import { NAME_FLITT } from '../locale/nameFlitt';

/** Whoever has given no name goes by their number too: a household may have several of them. */
export const nameOfMember = ({ accountId, fullname = '' }: { accountId: number; fullname?: string }) =>
  fullname.trim() === NAME_FLITT ? `${NAME_FLITT} #${accountId}` : fullname;
