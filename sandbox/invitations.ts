import { randomBytes } from 'node:crypto';
import type { FastifyRequest } from 'fastify';
import { DAY } from './days';
import { Refusal } from './Refusal';
import type { User } from './seed/users';
import type { SandboxState } from './state';

const LIFE = { group: 7 * DAY, shoppingList: DAY };

/** What users share, by the word that its links and its routes begin with. */
export const INVITATION_KINDS = ['group', 'shoppingList'] as const;

/** A household or a shopping list. */
export type Shared = { kind: (typeof INVITATION_KINDS)[number]; targetId: string };

export type Invitation = Shared & {
  code: string;
  /** Absent in the seed's links, which hold for good and are handed to nobody. */
  expiresAt?: number;
  /** Who has opened it, and may therefore join. */
  openedBy: number[];
};

export const isStillValid = ({ expiresAt = Infinity }: Invitation) => Date.now() < expiresAt;

const invitationsTo = ({ invitations }: SandboxState, { kind, targetId }: Shared) =>
  invitations.filter((one) => one.kind === kind && one.targetId === targetId);

const expired = () => new Refusal('group_share_link_expired', 'This invitation has expired.');

/** The link without scheme and host, as the app's table of links knows it. */
export const pathOf = ({ kind, code }: Invitation) => `${kind}?code=${code}`;

/** The link to share: the same one for as long as it holds. */
export function inviteLink(state: SandboxState, shared: Shared, { protocol, host }: FastifyRequest): string {
  let invitation = invitationsTo(state, shared).find((one) => one.expiresAt && isStillValid(one));
  if (!invitation) {
    invitation = {
      ...shared,
      code: randomBytes(9).toString('hex'),
      expiresAt: Date.now() + LIFE[shared.kind],
      openedBy: [],
    };
    state.invitations.push(invitation);
  }
  return `${protocol}://${host}/${pathOf(invitation)}`;
}

export const findByLink = ({ invitations }: SandboxState, link: string) =>
  invitations.find((invitation) => link.endsWith(`/${pathOf(invitation)}`));

/** Gives the id of what the user is invited to. */
export function openInvitation(invitation: Invitation | undefined, kind: Shared['kind'], user: User): string {
  if (invitation?.kind !== kind) throw new Refusal('invitation_not_found', 'There is no such invitation.');
  if (!isStillValid(invitation)) throw expired();
  if (!invitation.openedBy.includes(user.id)) invitation.openedBy.push(user.id);
  return invitation.targetId;
}

/** Knowing an id lets nobody in: the user has to have opened a link that still holds. */
export function requireInvitation(state: SandboxState, shared: Shared, user: User): void {
  const opened = invitationsTo(state, shared).filter(({ openedBy }) => openedBy.includes(user.id));
  if (!opened.length) throw new Refusal('invitation_not_found', 'You have not been invited.');
  if (!opened.some(isStillValid)) throw expired();
}

/** Ends the links that users have made, to one thing or to all. */
export function expireInvitations(state: SandboxState, shared?: Shared): void {
  for (const invitation of shared ? invitationsTo(state, shared) : state.invitations) {
    if (invitation.expiresAt) invitation.expiresAt = Date.now();
  }
}
