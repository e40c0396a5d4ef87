/** One call: its name, then what was handed over. */
export type Recorded = [call: string, ...args: unknown[]];

/** Enough for a journey. An app that stays open makes calls without end. */
const MAX_RECORDED = 500;

interface StandIn {
  recorded: Recorded[];
  [simulation: string]: unknown;
}

declare global {
  /** What the browser has in place of the phone's services, by name, for journeys that drive the whole app. */
  var standIns: Record<string, StandIn> | undefined;
}

/**
 * Begins the stand-in of a service that no browser can reach. `record('call')` makes an operation that does nothing
 * but enter `recorded`, which keeps the latest, and `recordAll` several by their names. `simulations` let the service
 * speak up by itself.
 */
export function standIn(service: string, simulations: Record<string, unknown> = {}) {
  const recorded: Recorded[] = [];
  (globalThis.standIns ??= {})[service] = { recorded, ...simulations };
  const record =
    (call: string) =>
    async (...args: unknown[]): Promise<void> => {
      recorded.push([call, ...args]);
      if (recorded.length > MAX_RECORDED) recorded.shift();
    };
  const recordAll = <Call extends string>(...calls: Call[]) =>
    Object.fromEntries(calls.map((call) => [call, record(call)])) as Record<Call, ReturnType<typeof record>>;
  return { recorded, record, recordAll };
}
