import type { SandboxState } from './state';

/** The members of a household or a shopping list, as the app is told of them. */
export const memberDocuments = ({ users }: SandboxState, { owner, members }: { owner: number; members: number[] }) =>
  members
    .flatMap((member) => users.find(({ id }) => id === member) ?? [])
    .map(({ id, fullname, username, email, img }) => ({
      accountId: id,
      fullname: fullname || username,
      email,
      img,
      creator: id === owner,
    }));

/** Who invites; a stranger is not told the e-mail address. */
export function creatorDocument(state: SandboxState, { owner }: { owner: number }) {
  const [creator] = memberDocuments(state, { owner, members: [owner] });
  return { fullname: creator?.fullname ?? '', img: creator?.img ?? null };
}
