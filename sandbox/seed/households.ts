import { inDays } from '../days';
import { friendUser } from './users';

/** A recycling bag that several users share. */
export type Household = {
  id: string;
  name: string;
  color: string;
  /** Who created it. */
  owner: number;
  /** The owner first. */
  members: number[];
  createdAt: string;
};

/** There to be joined on a first visit. */
export const neighbours: Household = {
  id: 'household-neighbours',
  name: 'Neighbours',
  color: '#E7DFFF',
  owner: friendUser.id,
  members: [friendUser.id],
  createdAt: inDays(-1),
};

export const households = [neighbours];
