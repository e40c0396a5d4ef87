type Timer = { at: number; run: () => void; every?: number };

/** Timers of a clock that jumps to the next one, so that a phone's minutes pass as fast as their work is done. */
export function createClock() {
  const begin = Date.now();
  const timers = new Map<number, Timer>();
  let ahead = 0;
  let lastId = 0;
  const now = () => Date.now() - begin + ahead;

  return {
    now,
    add(run: () => void, delay?: number, isRepeated = false) {
      const pause = Math.max(Number(delay) || 0, 0);
      timers.set(++lastId, { at: now() + pause, run, every: isRepeated ? Math.max(pause, 1) : undefined });
      return lastId;
    },
    cancel: (id: number) => void timers.delete(id),
    /** Runs the next timer, for which the clock jumps ahead, but no further than to this time. */
    tick(latest: number) {
      let nextId = 0;
      let next: Timer = { at: Infinity, run: () => undefined };
      for (const [id, timer] of timers) if (timer.at < next.at) [nextId, next] = [id, timer];
      ahead += Math.max(Math.min(next.at, latest) - now(), 0);
      if (next.at > now()) return;
      if (next.every) next.at = now() + next.every;
      else timers.delete(nextId);
      next.run();
    },
  };
}

export type Clock = ReturnType<typeof createClock>;
