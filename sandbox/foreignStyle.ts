import { readSigned, sign } from './signedText';
import type { SandboxState } from './state';
import { isRecord, type Fields } from './serviceModes';

/** Words that the app knows. */
const VOCABULARY = /^(system_id|image_recycling_id)$/;
const ID = /^_?id$|_id$|Id$|^(owner|supported_station_information)$/;
/** Not the lists of records that hold one. */
const PICTURE = /(image|img|picture|logo|icon)(?!s|List)/i;
const DATE = /^\d{4}-\d\d-\d\dT/;
/** Without it no coupon is offered. */
const OPENING = 'redeem_start_date';
const DIGITS = /^\+?\d+$/;

const FIRST_ID = 700_000;

/** Another service has numbers for ids. It is asked by them, too. */
function toNumber({ foreignIds }: SandboxState, id: string) {
  if (DIGITS.test(id)) return Number(id);
  if (!foreignIds.includes(id)) foreignIds.push(id);
  return FIRST_ID + foreignIds.indexOf(id);
}

/** What is over has no date that anybody could read. */
const writeDate = <Written>(date: string, written: Written) =>
  Date.parse(date) < Date.now() ? '0000-00-00 00:00:00' : written;

function rewrite(state: SandboxState, value: unknown, name = ''): unknown {
  if (Array.isArray(value)) return value.map((entry) => rewrite(state, entry, name));
  if (isRecord(value)) {
    if (PICTURE.test(name)) return [];
    return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, rewrite(state, field, name)]));
  }
  if (VOCABULARY.test(name)) return value;
  if (ID.test(name)) return value && typeof value === 'string' ? toNumber(state, value) : value;
  if (typeof value === 'number' || typeof value === 'boolean') return String(value);
  if (typeof value !== 'string') return value;
  if (PICTURE.test(name)) return [];
  if (DATE.test(value)) return name === OPENING ? Date.parse(value) : writeDate(value, Date.parse(value));
  return DIGITS.test(value) ? Number(value) : value;
}

/** A message's fields have their kinds. Only of dates the schema says nothing. */
export function messageInForeignStyle<Value>(value: Value): Value {
  if (typeof value === 'string' && DATE.test(value)) {
    return writeDate(value, value.slice(0, 'YYYY-MM-DDTHH:mm:ss'.length).replace('T', ' ')) as Value;
  }
  if (Array.isArray(value)) return value.map(messageInForeignStyle) as Value;
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, field]) => [name, messageInForeignStyle(field)]),
  ) as Value;
}

/** What is sent to a service with foreign ids, in the sandbox's own. */
export const fromForeignStyle = <Sent>({ foreignIds }: SandboxState, sent: Sent): Sent =>
  JSON.parse(JSON.stringify(sent), (_name, field) => foreignIds[field - FIRST_ID] ?? field);

/** The records of a REST answer as a service that isn't the sandbox might write them. */
export function inForeignStyle(state: SandboxState, { success, serverDateTime, meta, ...records }: Fields) {
  const signed = typeof records.result === 'string' && readSigned(records.result);
  return {
    success,
    serverDateTime,
    meta,
    ...(signed ? { result: sign(rewrite(state, signed) as object) } : (rewrite(state, records) as Fields)),
  };
}
