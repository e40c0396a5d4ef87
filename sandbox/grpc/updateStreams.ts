import { EventEmitter, on } from 'node:events';
import type { MessageInitShape } from '@bufbuild/protobuf';
import type { GamificationStreamReplySchema } from '../proto/tobrin/gamification/v1/service_pb';
import type { Sandbox } from '../sandbox';
import type { User } from '../seed/users';

export type Update = MessageInitShape<typeof GamificationStreamReplySchema>;

type WithUserId = Pick<User, 'id'>;

function createUpdateStreams() {
  // Each user's updates are an event of their own.
  const updates = new EventEmitter().setMaxListeners(0);
  const streams = {
    /** Each update is on its way until this is settled. */
    until: Promise.resolve(),
    /** How many streams a user has open. */
    countOf: ({ id }: WithUserId) => updates.listenerCount(`${id}`),
    /** Sends to all open streams of a user. */
    push: ({ id }: WithUserId, ...replies: Update[]) => replies.forEach((reply) => updates.emit(`${id}`, reply)),
    /** Ends all open streams well, after what was pushed before. */
    end: () => void updates.emit('end'),
    /** All connections break. */
    drop: () => void updates.emit('drop'),

    /** One phone's stream. It begins with `first`, and `hangUp` breaks its connection. */
    async *open({ id }: WithUserId, first: Update, signal: AbortSignal, hangUp: () => void): AsyncGenerator<Update> {
      const pushed = on(updates, `${id}`, { signal, close: ['end'] });
      updates.once('drop', hangUp);
      try {
        yield* late(first);
        for await (const [update] of pushed) yield* late(update as Update);
      } finally {
        updates.off('drop', hangUp);
      }
    },
  };

  async function* late(update: Update) {
    await streams.until;
    yield { timestamp: new Date().toISOString(), ...update };
  }
  return streams;
}

const known = new WeakMap<object, ReturnType<typeof createUpdateStreams>>();

/** The open update streams of a sandbox, with the hands that steer them. */
export function updateStreams({ events }: Pick<Sandbox, 'events'>) {
  const streams = known.get(events) ?? createUpdateStreams();
  known.set(events, streams);
  return streams;
}
