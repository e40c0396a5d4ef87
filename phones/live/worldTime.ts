/**
 * The time of a service and its phones. It stands still until somebody uses a phone, and then goes with that phone's
 * clock, so that both can live through months.
 */
export function createWorldTime() {
  const { Date: OwnDate } = globalThis;
  let time = OwnDate.now();
  let clock: (() => number) | undefined;
  const now = () => clock?.() ?? time;

  globalThis.Date = new Proxy(OwnDate, {
    construct: (target, given, self) => Reflect.construct(target, given.length ? given : [now()], self),
    get: (target, name) => (name === 'now' ? now : Reflect.get(target, name)),
  });

  /** Does something while the service's dates follow this clock. */
  async function follow<Result>(next: () => number, work: () => Result | Promise<Result>) {
    clock = next;
    try {
      return await work();
    } finally {
      time = Math.max(time, next());
      clock = undefined;
    }
  }

  return {
    now: () => time,
    skip: (duration: number) => void (time += duration),
    follow,
    /** Does something in no time. */
    withFrozenTime: <Result>(work: () => Result | Promise<Result>) => follow(() => time, work),
  };
}
