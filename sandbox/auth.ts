import { newId } from './newId';
import { readSigned, sign } from './signedText';
import type { User } from './seed/users';
import type { SandboxState } from './state';

type Claims = {
  account_id: number;
  /** Stays the same through renewals, so that signing out ends all tokens of one sign-in. */
  session: string;
  issued_at: number;
  expires_in: number;
};

export type TokenCheck =
  | { status: 'VALID' | 'EXPIRED'; user: User; session: string }
  | { status: 'REFUSED'; user?: undefined; session?: undefined };

export function issueToken({ tokens }: SandboxState, user: User, session = newId()): string {
  const issued_at = Math.max(Date.now(), tokens.expiredUntil + 1, tokens.refusedUntil + 1);
  return sign({ account_id: user.id, session, issued_at, expires_in: issued_at + tokens.life } satisfies Claims);
}

export const readClaims = (token = '') => readSigned(token) as Claims | null;

/** What an access token is worth now: an expired one can still be renewed, a refused one cannot. */
export function checkToken({ tokens, users }: SandboxState, token = ''): TokenCheck {
  const claims = readClaims(token);
  const user = claims && users.find(({ id }) => id === claims.account_id);
  const isOver = !user || tokens.signedOut.has(claims.session) || claims.issued_at <= tokens.refusedUntil;
  if (isOver || tokens.renewed.has(token)) return { status: 'REFUSED' };
  const isExpired = claims.expires_in <= Date.now() || claims.issued_at <= tokens.expiredUntil;
  return { status: isExpired ? 'EXPIRED' : 'VALID', user, session: claims.session };
}
