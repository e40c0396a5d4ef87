import { inDays } from '../days';
import { friendUser } from './users';

export type ListProduct = { id: string; name: string; amount: number; completed: boolean; code?: string };

export type ShoppingList = {
  id: string;
  name: string;
  /** Who created it. */
  owner: number;
  /** The owner first. */
  members: number[];
  /** Oldest first. */
  products: ListProduct[];
  createdAt: string;
  updatedAt: string;
};

const yesterday = inDays(-1);

/** There to be joined on a first visit. The demo user begins without a list. */
export const weekend: ShoppingList = {
  id: 'list-weekend',
  name: 'Weekend',
  owner: friendUser.id,
  members: [friendUser.id],
  products: [
    { id: 'weekend-juice', name: 'Orange juice, 1 l', amount: 1, completed: true, code: '9520001200175' },
    { id: 'weekend-tomatoes', name: 'Crushed tomatoes, 400 g', amount: 2, completed: false, code: '9520001300233' },
    { id: 'weekend-bananas', name: 'Bananas', amount: 6, completed: false },
  ],
  createdAt: yesterday,
  updatedAt: yesterday,
};

export const shoppingLists = [weekend];
