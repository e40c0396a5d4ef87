/** "mixed": what lies in it and reads as a figure is one. "answer": what lies in it may be sent back. */
type Kind = 'figure' | 'mixed' | 'answer' | 'id' | 'text' | 'picture';

/** What the service's fields hold, by their names. A new figure gets its name here; other texts under it are lost. */
const FIGURES = new Set(
  [
    'cash cashFloat points connected_points connectedPoints co2 xp tickets treasure weight price fee paid_out rate',
    'pending_cash pending_points pending_connected_points pending_co2 pending_treasure transferred_cash transferred_coins',
    'donated_coins donated_points my_donated_points unique_donators goal reward',
    'scans redeems donations transfers vouchers receipt_vouchers referral private_stations public_stations',
    'recyclers recycled_packages scan_distance amount amountTimes count_products count_show countLeft items_count',
    'mission_counter streak_in_row age_restriction level userLevel recurringAmount register_user redeemsLeft',
    'limit limit_user user_limit user_limit_per_interval user_redeem_interval interval_user_scans_limit',
    'money_voucher_exchange_limit order pages total',
  ].flatMap((names) => names.split(' ')),
);
const OTHERS: [Kind | undefined, RegExp][] = [
  // Flags, whatever their names end with.
  [undefined, /^(show_|enable_|top_question$)/],
  ['mixed', /^(charity_reward|coordinates|packages_in_system|recycled_(packages|material)_.+)$/],
  ['answer', /^(options|inputDefault)$/],
  ['id', /(^|_)id$|Id$/],
  ['text', /^(brand|from|to)$/i],
  ['text', /(name|title|desc|description|question|label|email|address|code|phone|account|clearing)s?$/i],
  ['picture', /(image|img|picture|logo|icon)(?!s|List)/i],
];

const kinds = new Map<string, Kind | undefined>();

function kindOf(name: string) {
  if (!kinds.has(name)) {
    kinds.set(name, FIGURES.has(name) ? 'figure' : OTHERS.find(([, names]) => names.test(name))?.[0]);
  }
  return kinds.get(name);
}

/** A price may have its currency behind it. A "km" or "kg" isn't the unit that the app counts in. */
const PRICE = /^([-+]?\d+(\.\d+)?)\s*(kr|Coins|[A-Z]{3})$/;

function read(field: unknown, kind?: Kind) {
  if (typeof field === 'number') return kind === 'text' ? String(field) : field;
  if (typeof field !== 'string') return field;
  if (kind === 'figure' || kind === 'mixed') {
    const figure = field.trim() ? Number(field) : NaN;
    if (!Number.isNaN(figure)) return figure;
    const [, price] = PRICE.exec(field) ?? [];
    if (price || kind === 'figure') return price && Number(price);
  } else if (kind) return field;
  return field === 'true' || (field !== 'false' && field);
}

/**
 * An answer as the app knows it, however the service writes it: a figure is a number, a code or a phone number a text,
 * "false" a no, and an empty list no picture. An id stays as it is, for it goes back to the service. Changes what it is
 * given, which can be long.
 */
export function coerceTypes<Value>(value: Value, kind?: Kind): Value {
  if (typeof value !== 'object' || value === null) return read(value, kind) as Value;
  const isList = Array.isArray(value);
  if (isList && !value.length && kind === 'picture') return undefined as Value;
  // A list under a figure's name holds the things that it counts.
  const inherited = (isList && kind !== 'figure') || kind === 'mixed' || kind === 'answer' ? kind : undefined;
  const fields = value as Record<string, unknown>;
  for (const name of Object.keys(fields)) {
    const field = fields[name];
    const coerced = coerceTypes(field, (isList ? undefined : kindOf(name)) ?? inherited);
    // Of a null, the name is left. A text that is no figure leaves nothing.
    if (coerced === undefined && typeof field === 'string') delete fields[name];
    else if (coerced !== field) fields[name] = coerced;
  }
  return value;
}
