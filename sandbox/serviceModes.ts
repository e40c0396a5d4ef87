import type { SandboxState } from './state';

/**
 * Ways in which the whole service can be less than perfect: it leaves out all that it may, it refuses everything that
 * is read of it, it takes a new token before it answers a question for the first time, it writes everything in the
 * style of another service, or it is strict about what comes again under its key, and ends a token with its renewal.
 */
export type ServiceMode = 'perfect' | 'poor' | 'refused' | 'expired' | 'foreign' | 'strict';

export type Fields = Record<string, unknown>;

export const isRecord = (value: unknown): value is Fields =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** What a record is known and told apart by, and that without which no screen would show it. */
const ALWAYS_THERE = /^\$|id$|type$|^(name|title|kind|status|state|code|email|active|redeem_(start|end)_date)$/i;

/** The parts that every record is made of. They are there, whatever they lack. */
const FRAME = ['data', 'meta', 'timestamp', 'enums', 'value'];

function blankFields(value: unknown, nothingFor: (field: unknown) => unknown): unknown {
  if (Array.isArray(value)) return value.map((entry) => blankFields(entry, nothingFor));
  if (!isRecord(value)) return value;
  const fields = Object.entries(value).map(([name, field]) => {
    if (FRAME.includes(name) && isRecord(field)) return [name, blankFields(field, nothingFor)];
    return [name, ALWAYS_THERE.test(name) && !isRecord(field) ? field : nothingFor(field)];
  });
  return Object.fromEntries(fields);
}

const BARE = { string: '', number: 0, bigint: 0n, boolean: false, object: undefined } as Fields;

/** The records of a REST answer, with null for all that can be missing. */
export const blankOptionalFields = ({ result, results, ...rest }: Fields) => ({
  ...rest,
  ...(result !== undefined && { result: blankFields(result, () => null) }),
  ...(results !== undefined && { results: blankFields(results, () => null) }),
});

/** The records of a gRPC answer, which can have unset fields but no null. */
export function blankOptionalMessageFields<Message extends object>(message: Message): Message {
  const lists = Object.entries(message).filter(([, field]) => Array.isArray(field));
  const bare = (field: unknown) => (Array.isArray(field) ? [] : BARE[typeof field]);
  return { ...message, ...Object.fromEntries(lists.map(([name, list]) => [name, blankFields(list, bare)])) };
}

/** Whether a token is still to be refused for this question. */
export function refuseFirstToken({ serviceMode, refusedTokens }: SandboxState, question: string, token = '') {
  if (serviceMode !== 'expired') return false;
  if (!refusedTokens.has(question)) refusedTokens.set(question, token);
  return refusedTokens.get(question) === token;
}
