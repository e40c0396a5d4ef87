import { createContextKey } from '@connectrpc/connect';
import type { User } from '../seed/users';

/** The signed-in user behind a call. */
export const callerKey = createContextKey<User>(undefined as never);

/** Breaks the connection on which a call came, as a lost network does. */
export const hangUpKey = createContextKey(() => {});
