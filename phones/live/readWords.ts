import { towns } from '#sandbox/seed/towns';

const UNITS: Record<string, number> = { ms: 1, s: 1000, min: 60_000, h: 3_600_000, d: 86_400_000 };

/** Reads "5000", "10s", "5min", "-2h" or "3d" as milliseconds. */
export function readDuration(text = '') {
  const [, amount, unit = 'ms'] = /^([+-]?[\d.]+)(ms|s|min|h|d)?$/.exec(text) ?? [];
  if (!amount) throw new Error(`"${text}" is no duration. Write it as 5000, 10s, 5min, 2h or 3d.`);
  return Number(amount) * UNITS[unit]!;
}

/** Reads two numbers, as those of "360x640". */
export function readPair(text = '', sign = 'x') {
  const pair = text.split(sign).map(Number) as [number, number];
  if (pair.length === 2 && pair.every(Number.isFinite)) return pair;
  throw new Error(`"${text}" should be two numbers with "${sign}" between them.`);
}

/** Reads "59.33,18.06", or the name of a town with stations. */
export function readPosition(text = '') {
  const town = towns.find(({ name }) => name.toLowerCase() === text.toLowerCase());
  const [latitude, longitude] = town?.centre ?? readPair(text, ',');
  return { latitude, longitude };
}
