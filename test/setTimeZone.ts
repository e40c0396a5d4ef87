import { runInThisContext } from 'node:vm';

/** Moves the phone to another time zone. Jest's own `process` is a copy whose `TZ` the clock doesn't follow. */
export function setTimeZone(zone: string | undefined) {
  const { env } = runInThisContext('process') as NodeJS.Process;
  if (zone) env.TZ = zone;
  else delete env.TZ;
}
