import { isRecord } from '#/core/data/isRecord';
import { getItemJson, saveItemJson } from '#/core/deviceStorage';

/** Another user, to send Coins or money to. */
export type RecipientRecord = { id: number; image?: string; name?: string; email: string };

const KEY = 'latestRecipients';

const isRecipient = (value: unknown): value is RecipientRecord => isRecord(value) && typeof value.email === 'string';

/** Nobody is told of a write that fails: the list is only a convenience. */
const save = (recipients: RecipientRecord[] | null) => saveItemJson(KEY, recipients).catch(() => {});

/** In the order in which they were first chosen. */
export async function getLatestRecipients() {
  const stored = await getItemJson(KEY);
  return Array.isArray(stored) ? stored.filter(isRecipient) : [];
}

export async function saveLatestRecipient(chosen: RecipientRecord) {
  const known = await getLatestRecipients();
  const isKnown = known.some(({ id }) => id === chosen.id);
  await save(isKnown ? known.map((one) => (one.id === chosen.id ? chosen : one)) : [...known, chosen]);
}

export const forgetLatestRecipients = () => save(null);
