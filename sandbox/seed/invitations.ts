import type { Invitation } from '../invitations';
import { neighbours } from './households';

export const invitations: Invitation[] = [
  { kind: 'group', targetId: neighbours.id, code: 'NEIGHBOURS', openedBy: [] },
  { kind: 'group', targetId: neighbours.id, code: 'EXPIRED', expiresAt: 0, openedBy: [] },
  { kind: 'shoppingList', targetId: 'list-weekend', code: 'WEEKEND', openedBy: [] },
  { kind: 'shoppingList', targetId: 'list-weekend', code: 'EXPIRED', expiresAt: 0, openedBy: [] },
];
