import type { normalizeGamificationUpdatesStream } from '#/api/grpc/normalizers';

/** What the gamification service tells over its update stream. */
export type StreamMessage = ReturnType<typeof normalizeGamificationUpdatesStream>;

type Payload = StreamMessage['payload'];
type PayloadName = NonNullable<Payload['oneofKind']>;
type PayloadRecord<Name> = Extract<Payload, { oneofKind: Name }>[Name & keyof Extract<Payload, { oneofKind: Name }>];

/** The record under this name; none when the message carries another. */
export const payloadOf = <Name extends PayloadName>({ payload }: StreamMessage, name: Name) =>
  (payload as { [Key in PayloadName]?: PayloadRecord<Key> })[name];
