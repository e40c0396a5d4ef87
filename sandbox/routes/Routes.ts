import type { FastifyInstance } from 'fastify';
import type { FieldsProvider } from '../fields';
import type { Sandbox } from '../sandbox';
import type { User } from '../seed/users';

declare module 'fastify' {
  interface FastifyContextConfig {
    /** Anybody may call the route. Without it a request needs a valid access token. */
    open?: boolean;
  }
  interface FastifyRequest {
    /** Who is signed in; absent in open routes. */
    user: User;
  }
}

const withFields = (app: FastifyInstance) => app.withTypeProvider<FieldsProvider>();

/** The routes of one feature. */
export type Routes = (app: ReturnType<typeof withFields>, sandbox: Sandbox) => void;

/** Route options of what works without signing in. */
export const OPEN = { config: { open: true } };
