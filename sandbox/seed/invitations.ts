import type { Invitation } from '../invitations';
import { neighbours } from './households';
import { weekend } from './shoppingLists';

export const invitations: Invitation[] = [
  { kind: 'group', targetId: neighbours.id, code: 'NEIGHBOURS', openedBy: [] },
  { kind: 'group', targetId: neighbours.id, code: 'EXPIRED', expiresAt: 0, openedBy: [] },
  { kind: 'shoppingList', targetId: weekend.id, code: 'WEEKEND', openedBy: [] },
  { kind: 'shoppingList', targetId: weekend.id, code: 'EXPIRED', expiresAt: 0, openedBy: [] },
];
